namespace Quandrel.SquadDrop.Content;

using Quandrel.Runtime;

/// <summary>The colours of both sides, told apart by lightness too.</summary>
internal static class Team
{
    public static readonly Rgba Own = 0x22C3A6, Foe = 0xF24C3D;

    /// <summary>Of those who fall: none. Whoever pales before he lies there looks like a ghost.</summary>
    public static readonly Rgba Fallen = Rgba.Clear;
}
