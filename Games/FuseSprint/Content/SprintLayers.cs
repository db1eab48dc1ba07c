namespace Quandrel.FuseSprint.Content;

using Quandrel.Runtime;

/// <summary>Who meets whom on the track.</summary>
internal static class SprintLayers
{
    /// <summary>What stops shots and runners.</summary>
    public const int Obstacles = 12;

    /// <summary>Runners pass through each other: they hold hands.</summary>
    public static readonly int Solid = Layers.Mask(Layers.Ground, Obstacles), Touched = Layers.Mask(Layers.Default, Layers.Player);

    /// <summary>For gates and lines on the track.</summary>
    public static readonly int Runners = Layers.Mask(Layers.Player);
}
