namespace Quandrel.HamletCraft.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Village;

/// <summary>
/// Somebody without a home. He floats until there is a piece of land for him, comes ashore, and waits there for the first house: then he is gone.
/// </summary>
internal sealed class Castaway : Component
{
    private const float Pace = 14, Room = 1.6f, JumpHeight = .7f, JumpSeconds = .4f, BetweenLooks = .2f;
    private const float TentSize = .56f, PitchSeconds = .5f;

    private static readonly Vector3 BeforeTent = new(0, 0, .3f);

    /// <summary>Beside houses people are smaller than on the open sea.</summary>
    private const float Ashore = .72f;

    private float share = 1, size = 1, nextLook;
    private bool isWelcome = true;
    private Vector3Int? land;
    private Foreman? foreman;

    public required HamletCraftEngine Engine { get; init; }

    /// <summary>Who comes first, from 0.</summary>
    public required int Number { get; init; }

    public required float LandTop { get; init; }
    public required SceneObject Ring { get; init; }

    /// <summary>Where he lives until there is a house. It stands behind him, as we see it.</summary>
    public required SceneObject Tent { get; init; }

    /// <summary>He and his ring.</summary>
    public required Transform Body { get; init; }

    public required Afloat Afloat { get; init; }
    public required ClipPlayer Moves { get; init; }

    protected override void OnStarted() => foreman = Scenes.Find<Foreman>();

    protected override void OnUpdate()
    {
        if (Clock.Time >= nextLook)
        {
            nextLook = Clock.Time + BetweenLooks;
            Look();
        }

        share = share.Nearing(isWelcome ? 1 : 0, Pace);
        size = size.Nearing(land is null ? 1 : Ashore, Pace);
        Transform.LocalScale = new(share * size);
    }

    private void Look()
    {
        bool hasHouse = Engine.LevelBlocks.Exists(static block => block.Coordinates.Y > 0);
        if (!hasHouse && (land is not { } own || Engine.GetBlock(own) == null || IsTaken(own)) && FindLand() is { } found) ComeAshore(found);
        isWelcome = !hasHouse && (land is not null || IsOpenWater());
    }

    private bool IsTaken(Vector3Int place) => foreman != null && foreman.Cell == place;

    /// <summary>The player keeps a piece for himself, and so does everybody who came before.</summary>
    private Vector3Int? FindLand()
    {
        int before = Number;
        foreach (var block in Engine.LevelBlocks)
            if (block.Coordinates.Y == 0 && !IsTaken(block.Coordinates) && before-- == 0) return block.Coordinates;
        return null;
    }

    private void ComeAshore(Vector3Int place)
    {
        land = place;
        Ring.SetActive(false);
        Afloat.Enabled = false;
        Moves.Play(FigureClips.Cheer);
        Transform.TweenJump(new(place.X, LandTop, place.Z), JumpHeight, JumpSeconds);
        Body.TweenLocalMove(BeforeTent, JumpSeconds);
        Tent.SetActive(true);
        Tent.Transform.LocalScale = default;
        Tent.Transform.TweenScale(TentSize, PitchSeconds).Ease(Ease.OutBack).Delay(JumpSeconds);
    }

    private bool IsOpenWater()
    {
        foreach (var block in Engine.LevelBlocks)
            if (Vector2.Distance(new(Transform.Position.X, Transform.Position.Z), new(block.Coordinates.X, block.Coordinates.Z)) < Room) return false;
        return true;
    }
}
