namespace Engine;

/// What lies far behind every page, so that a short list leaves no empty half.
public sealed class Backdrop
{
    public Sprite? Picture { get; set; }
}
