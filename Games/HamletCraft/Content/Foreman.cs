namespace Quandrel.HamletCraft.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;

/// <summary>
/// The player himself: stands on the first land and is glad of each house. Once there are people, or no land is free, he makes room for them
/// and floats before the village on a raft.
/// </summary>
internal sealed class Foreman : Component
{
    private const float Size = .72f, BetweenLooks = .15f, JumpSeconds = .45f, JumpHeight = 1, RaftDeep = .22f, TurnPace = 7;

    private static readonly StateTable Moves = new StateTable()
        .Add("Wave", FigureClips.WaveHand).Add("Clap", FigureClips.Clap).Add("Dance", FigureClips.Dance, next: "Wave")
        .Go("Wave", "Clap", When.Done).Go("Clap", "Dance", When.Done);

    private Vector3Int cell;
    private float nextLook;

    public required HamletCraftEngine Engine { get; init; }
    public required float LandTop { get; init; }
    public required SceneObject Raft { get; init; }

    public static SceneObject Build(HamletCraftEngine engine, float landTop)
    {
        var figure = Figure.Create(Outfit.Player, "Figure");
        figure.Transform.LocalScale = new(Size);
        figure.Add(new PlayersHat());
        figure.Add(new Animator(Moves));
        var raft = new SceneObject("Raft", scale: .95f) { Harbour.RaftDeck.Drawn() };
        return new("Foreman", new Vector3(0, landTop - RaftDeep, 0))
        {
            new Foreman { Engine = engine, LandTop = landTop, Raft = raft }, new ContactShade { Radius = .26f }, figure, raft,
        };
    }

    protected override void OnUpdate()
    {
        var toUs = Stage.Current.Camera.Position - Transform.Position;
        float heading = MathF.Atan2(toUs.X, toUs.Z) * 180 / MathF.PI;
        Transform.LocalRotation = Transform.LocalRotation.Nearing(Angles3.ToRotation(0, heading, 0), TurnPace);
        if (Clock.Time < nextLook || Tweens.IsTweening(Transform)) return;
        nextLook = Clock.Time + BetweenLooks;
        bool isLonely = Scenes.Find<HamletCraftCharacter>() == null;
        bool isFree = isLonely && IsFree(cell), isAfloat = !isFree && IsWater(cell);
        var next = isFree ? cell : (isLonely ? FindLand() : null) ?? (isAfloat ? cell : FindWater());
        Raft.SetActive(IsWater(next));
        if (next == cell && Transform.Position.Y == HeightOf(next)) return;
        cell = next;
        Transform.TweenJump(new(cell.X, HeightOf(cell), cell.Z), JumpHeight, JumpSeconds);
    }

    private float HeightOf(Vector3Int place) => IsWater(place) ? LandTop - RaftDeep : LandTop;

    private bool IsWater(Vector3Int place) => Engine.GetBlock(place) == null;

    private bool IsFree(Vector3Int place) => Engine.GetBlock(place) is { } land && land.BlockAbove == null;

    /// <summary>The nearest to us.</summary>
    private Vector3Int? FindLand()
    {
        Vector3Int? best = null;
        foreach (var block in Engine.LevelBlocks)
            if (block.Coordinates.Y == 0 && IsFree(block.Coordinates) && (best is not { } other || Nearness(block.Coordinates) > Nearness(other)))
                best = block.Coordinates;
        return best;
    }

    /// <summary>In front of what stands nearest to us.</summary>
    private Vector3Int FindWater()
    {
        var front = cell;
        foreach (var block in Engine.LevelBlocks)
            if (Nearness(block.Coordinates) > Nearness(front)) front = block.Coordinates with { Y = 0 };
        Vector3Int aside = front + new Vector3Int(1, 0, 0), ahead = front + new Vector3Int(0, 0, -1);
        return Nearness(aside) > Nearness(ahead) ? aside : ahead;
    }

    private static float Nearness(Vector3Int place)
    {
        var view = Stage.Current.Camera.Forward;
        return -(place.X * view.X + place.Z * view.Z);
    }
}
