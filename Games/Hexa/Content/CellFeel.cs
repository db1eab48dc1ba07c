namespace Quandrel.HexIsland;

using System.Numerics;
using Hexa;
using Quandrel.Runtime;

/// <summary>
/// Holds the player back from water, shows on the sea where land can rise and how much of it is paid, and lets him who stays where he is pay on
/// there as soon as nothing else is being paid: for the next place, at the neighbour's that he touches, or at the arrow that he had never left.
/// </summary>
public sealed class CellFeel : Component
{
    private const float Size = IslandScene.Size * CellParts.Apart, Sunk = -.25f, Over = .04f, Soft = 12, Rest = .1f;

    public required Cell Cell { get; init; }
    public required Collider Shore { get; init; }
    public required Collider Touch { get; init; }
    public required SceneObject Mark { get; init; }
    public required Transform Fill { get; init; }

    private float share, listensFrom;
    private bool wasPaying;

    protected override void OnUpdate()
    {
        bool isLand = Cell.ground != null && Cell.ground.Transform.LocalPosition.Y > Sunk, offers = Cell.cellUI != null;
        if (Shore.Enabled == isLand) Shore.Enabled = !isLand;
        bool isPaying = GameManager.Exists(out var game) && game.activeCell != null && game.IsBeingPaid(game.activeCell);
        if (wasPaying && !isPaying) listensFrom = Clock.Time + Rest;       // whoever still stands in it enters it anew
        wasPaying = isPaying;
        bool listens = offers && Clock.Time >= listensFrom;
        if (Touch.Enabled != listens) Touch.Enabled = listens;
        if (Mark.ActiveSelf != offers)
        {
            Mark.SetActive(offers);
            share = 0;
        }

        if (!offers) return;
        Mark.Transform.Position = Cell.cellUI!.worldPos with { Y = IslandScene.Sea + Over };
        var required = Cell.requiredResources[0];
        share = share.Nearing(required.filled / (float)required.amount, Soft);
        Fill.LocalScale = share < .02f ? default : new Vector3(share * Size, Size, share * Size);
    }
}
