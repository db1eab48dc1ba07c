namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Lets a piece that flies into another one leap there in an arc, with a white tail, and a finger feel no more of it than there is: over a log
/// one reaches what lies behind.
/// </summary>
internal sealed class PieceFeel : Component
{
    private const float Seconds = .2f, Height = 1.1f, Wide = .84f, Flat = .42f, Tall = .9f;
    private const int FirstTall = 2;

    /// <summary>What becomes something better shines, and is still to be seen.</summary>
    private const float MostFlash = .42f, MostFlashOfHouse = .12f;

    private float flown;

    public required VillageFuseBlock Block { get; init; }
    public required Trail Tail { get; init; }
    public required BoxCollider Touch { get; init; }

    protected override void OnLateUpdate()
    {
        float high = Block.House == null && Block.Level < FirstTall ? Flat : Tall;
        if (Touch.Size.Y != high) (Touch.Size, Touch.Centre) = (new(Wide, high, Wide), new(0, Pieces.Floor + .05f + high / 2, 0));
        var coat = Block._additiveMaterial;
        if (coat != null) coat.Flash = MathF.Min(coat.Flash, Block.House == null ? MostFlash : MostFlashOfHouse);
        Tail.IsEmitting = Block.IsFlying;
        if (Block.IsFlying) flown = MathF.Min(flown + Clock.Delta / Seconds, 1);
        else if (flown > 0) flown = 0;
        else return;
        var place = new Vector3(0, Height * 4 * flown * (1 - flown), 0);
        var look = Block.ShownVisual;
        if (look != null) look.Transform.LocalPosition = place;
        Tail.Transform.LocalPosition = place;
    }
}
