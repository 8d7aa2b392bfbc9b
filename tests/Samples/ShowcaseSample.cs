using Engine;
using ResourceManager;
using Utils;

namespace Samples;

/// <summary>Three pictures, a sky that never stands still, and a button that rests at the end.</summary>
public sealed class ShowcaseSample() : GameSample("Pages go on by a swipe, by a button or by themselves. Behind them a picture moves without end.")
{
    private static readonly string[] s_pictures = ["coin", "gem", "ticket"];

    protected override void OnCreated()
    {
        var sky = Stage.Add(new RawImageScroller(AssetCatalog.Picture("coin")!) { Speed = -0.1f });
        sky.Node.Fills();
        sky.Node.Attach(new AlphaGroup { Alpha = 0.1f });
        Stage.Add(Kit.Strip(out var scroll, 200, [.. s_pictures.Select(name => Kit.Picture(AssetCatalog.Picture(name), 200).Wide(1200))]).AtTop(200));
        scroll.Enabled = false;
        var pages = Node.Add(new ScrollRectImageCarousel(scroll));
        var next = new InteractableButton(ButtonStyle.Brand);
        Stage.Add(next.Node.AtBottom(120));
        var names = new TextListContainer(next.Node.GetInChildren<Text>()!);

        pages.AddPageChangeListener(Tell);
        pages.Init(s_pictures.Length);
        next.Init(() => pages.UserSwipe(1));
        CallLater(() => pages.UserSwipe(1), 1);
        CallLater(() => pages.UserSwipe(1), 2);
        CallLater(() =>
        {
            pages.RemovePageChangeListener(Tell);
            Say("from now on nobody tells which picture is here");
        }, 8);

        void Tell(int page)
        {
            Say($"here is the {s_pictures[page]}");
            next.SetButtonText(page < s_pictures.Length - 1 ? $"To the {s_pictures[page + 1]}" : "That was all");
            next.SetInteractable(page < s_pictures.Length - 1);
        }
    }
}
