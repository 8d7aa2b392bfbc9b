using Engine;
using SkiaSharp;

// Makes the program's icon file from its drawing: dotnet run --project tools/Icon -- src/Game/Common/Drawings/Content/icon.svg src/Desktop/quorvi.ico
if (args.Length != 2)
{
    Console.WriteLine("dotnet run --project tools/Icon -- DRAWING.svg ICON.ico");
    return 1;
}

int[] sides = [16, 24, 32, 48, 64, 128, 256];
var drawing = new SvgSprite("icon", () => File.ReadAllText(args[0]));
var pictures = sides.Select(side =>
{
    using var surface = SKSurface.Create(new SKImageInfo(side, side, SKColorType.Bgra8888, SKAlphaType.Premul));
    drawing.Draw(surface.Canvas, new SKRect(0, 0, side, side), SKColors.White);
    using var image = surface.Snapshot();
    using var data = image.Encode(SKEncodedImageFormat.Png, 100);
    return data.ToArray();
}).ToArray();

// A head, a line for each picture, then the pictures.
using var file = new BinaryWriter(File.Create(args[1]));
file.Write((short)0);
file.Write((short)1);
file.Write((short)sides.Length);
var place = 6 + 16 * sides.Length;
for (var i = 0; i < sides.Length; i++)
{
    // 256 is written as 0.
    file.Write((byte)sides[i]);
    file.Write((byte)sides[i]);
    file.Write((short)0);
    file.Write((short)1);
    file.Write((short)32);
    file.Write(pictures[i].Length);
    file.Write(place);
    place += pictures[i].Length;
}
foreach (var picture in pictures) file.Write(picture);
return 0;
