namespace Home;

using Quandrel.Runtime;

/// <summary>The tile of a cell, which comes up while something is carried over it.</summary>
public sealed class Ground : Component
{
    public const string GridAppear = "Grid Appear", GridDisappear = "Grid Disappear";

    public required SceneObject graphic;
    public required ClipPlayer anim;

    public void Appear() => anim.Play(GridAppear);

    public void Disappear() => anim.Play(GridDisappear);
}
