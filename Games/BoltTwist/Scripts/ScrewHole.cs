namespace Quandrel.BoltTwist;

using Quandrel.Runtime;

/// <summary>A place for a screw, in a plank or in the wall.</summary>
public sealed class ScrewHole : Component
{
    /// <summary>None for a hole in the wall.</summary>
    public Plank? MyPlank;

    /// <summary>The one that came last.</summary>
    public Screw? MyScrew;

    public void ScrewRemoved()
    {
        MyScrew = null;
        if (MyPlank != null) MyPlank.CheckScrewHold();
    }
}
