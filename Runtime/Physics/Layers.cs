namespace Quandrel.Runtime;

/// <summary>The numbers of the layers that scene objects lie on, and masks made of them (one bit a layer).</summary>
public static class Layers
{
    public const int Default = 0;

    /// <summary>Seen by no cast that doesn't name it.</summary>
    public const int IgnorePicks = 2;

    /// <summary>What one walks and drives on: floors, roads, land.</summary>
    public const int Ground = 3;

    /// <summary>Walls of rooms, for whoever looks for them: where one may go is another matter.</summary>
    public const int Walls = 4;

    public const int UI = 5;
    public const int Player = 7;

    /// <summary>Building blocks that the player places.</summary>
    public const int Blocks = 8;

    public const int Everything = ~0;

    /// <summary>What casts look at unless told otherwise.</summary>
    public const int Pickable = ~(1 << IgnorePicks);

    /// <summary>Arms, legs and heads that tumble: they pass through each other.</summary>
    public const int Limbs = 9;

    private static readonly string[] Names = ["Default", "", "Ignore Picks", "Ground", "Walls", "UI", "", "Player", "Blocks", "Limbs"];

    public static int Mask(int layer) => 1 << layer;

    public static int Mask(params ReadOnlySpan<int> layers)
    {
        int mask = 0;
        foreach (int layer in layers) mask |= 1 << layer;
        return mask;
    }

    public static bool Contains(int mask, int layer) => (mask & (1 << layer)) != 0;

    /// <summary>The number of a named layer; -1 for a name that no layer has.</summary>
    public static int Find(string name) => name.Length == 0 ? -1 : Array.IndexOf(Names, name);
}
