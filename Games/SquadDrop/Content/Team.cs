namespace Quandrel.SquadDrop.Content;

using Quandrel.Runtime;

/// <summary>The colours of both sides, told apart by lightness too.</summary>
internal static class Team
{
    public static readonly Rgba Own = 0x22C3A6, Foe = 0xF24C3D;

    /// <summary>Of those who lie on the ground: dusty, and not grey like ghosts.</summary>
    public static readonly Rgba Fallen = new(0xFF, 0xF0, 0xDC, 90);
}
