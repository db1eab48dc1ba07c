namespace Quandrel.FuseSprint;

using Quandrel.Runtime;

/// <summary>What a cell looks like while something is dragged.</summary>
public sealed class Ground : Component
{
    public required ClipPlayer anim;

    public void Appear() => anim.Play("Grid Appear");

    public void Disappear() => anim.Play("Grid Disappear");
}
