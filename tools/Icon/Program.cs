/*
 * Renders one SVG drawing at several sizes and packs the PNG pictures into a Windows or a Mac
 * icon, chosen by the extension of the output path. The local functions share `drawing` and
 * `file`, which the top-level code sets up first. Both writers render all pictures before they
 * write, since the heads hold lengths that come ahead of the data; the bytes then go out in order,
 * without seeking back.
 */
using System.Buffers.Binary;
using Engine;
using SkiaSharp;

// Makes the program's icon files from its drawing: dotnet run --project tools/Icon -- src/Game/Common/Drawings/Content/icon.svg src/Desktop/quorvi.ico
if (args.Length != 2 || Path.GetExtension(args[1]) is not (".ico" or ".icns"))
{
    Console.WriteLine("dotnet run --project tools/Icon -- DRAWING.svg ICON.ico|ICON.icns");
    return 1;
}

var drawing = new SvgSprite("icon", () => File.ReadAllText(args[0]));
using var file = new BinaryWriter(File.Create(args[1]));
if (args[1].EndsWith(".ico")) WriteForWindows();
else WriteForMac();
return 0;

// A head, a line for each picture, then the pictures.
void WriteForWindows()
{
    int[] sides = [16, 24, 32, 48, 64, 128, 256];
    var pictures = sides.Select(Draw).ToArray();
    file.Write((short)0);
    file.Write((short)1);
    file.Write((short)sides.Length);
    // The first picture follows the 6 bytes of the head and 16 for each line: 6 + 16 * 7 = 118.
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
}

// Parts with a name and their length, all inside one of them.
void WriteForMac()
{
    (string Name, byte[] Picture)[] parts =
        [("ic11", Draw(32)), ("ic12", Draw(64)), ("ic07", Draw(128)), ("ic08", Draw(256)), ("ic09", Draw(512)), ("ic10", Draw(1024))];
    // Only the parts are summed here, each with its own 8 bytes of head; WriteHead adds the 8 of
    // the outer one.
    WriteHead("icns", parts.Sum(part => 8 + part.Picture.Length));
    foreach (var (name, picture) in parts)
    {
        WriteHead(name, picture.Length);
        file.Write(picture);
    }

    void WriteHead(string name, int length)
    {
        file.Write(name.ToCharArray());
        // BinaryWriter puts the low byte first, but this format wants the high byte first.
        file.Write(BinaryPrimitives.ReverseEndianness(8 + length));
    }
}

byte[] Draw(int side)
{
    using var surface = SKSurface.Create(new SKImageInfo(side, side, SKColorType.Bgra8888, SKAlphaType.Premul));
    drawing.Draw(surface.Canvas, new SKRect(0, 0, side, side), SKColors.White);
    using var image = surface.Snapshot();
    using var data = image.Encode(SKEncodedImageFormat.Png, 100);
    return data.ToArray();
}
