namespace Quandrel.HamletCraft.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Village;

/// <summary>
/// The player himself: stands on the first land, builds himself a hut until there is a house, and is glad of each. Once there are people, or no
/// land is free, he makes room for them and floats beside the village on a raft.
/// </summary>
internal sealed class Foreman : Component
{
    private const float Size = .54f, BetweenLooks = .15f, JumpSeconds = .35f, JumpHeight = .6f, TurnPace = 7;

    /// <summary>The raft carries the hut as well, and is smaller without it.</summary>
    private const float Deck = .247f, DeckHeight = .95f, SmallRaft = .6f;

    /// <summary>The raft lies so much nearer to the village than the middle of its cell.</summary>
    private const float Closer = .15f;

    /// <summary>So long he hammers, and then he looks up to us.</summary>
    private const float Hammers = 4.2f, LooksUp = 1.8f;

    private const string IsBuilding = "Building";
    private const float HutSize = .56f, HutPace = 9;

    /// <summary>The hut stands along the land, of which we see a corner.</summary>
    private const float AlongLand = -VillageView.FirstHeading;

    /// <summary>He turns a little to the hut on his right, and the hammer passes beside his face.</summary>
    private const float AtWork = 24;

    private static readonly Vector3 BesideHut = new(-.38f, 0, .08f), HutAt = new(.28f, 0, -.04f);

    private static readonly StateTable Moves = new StateTable()
        .Add("Wave", FigureClips.WaveHand).Add("Clap", FigureClips.Clap).Add("Dance", FigureClips.Dance, next: "Wave").Add("Build", FigureClips.Chop)
        .Go("Wave", "Build", When.On(IsBuilding)).Go("Clap", "Build", When.On(IsBuilding)).Go("Dance", "Build", When.On(IsBuilding))
        .Go("Build", "Wave", When.Off(IsBuilding)).Go("Wave", "Clap", When.Done).Go("Clap", "Dance", When.Done);

    private Vector3Int cell;
    private float nextLook;
    private Vector3 landing;
    private float hut;
    private bool hasHouse;

    /// <summary>Where he stands or floats.</summary>
    public Vector3Int Cell => cell;

    public required HamletCraftEngine Engine { get; init; }
    public required float LandTop { get; init; }
    public required SceneObject Raft { get; init; }
    public required SceneObject Hut { get; init; }
    public required SceneObject Hammer { get; init; }
    public required Animator Animator { get; init; }

    public static SceneObject Build(HamletCraftEngine engine, float landTop)
    {
        var figure = Figure.Create(Outfit.Player, "Figure");
        figure.Transform.LocalScale = new(Size);
        figure.Add(new PlayersHat());
        var animator = new Animator(Moves);
        figure.Add(animator);
        var hammer = new SceneObject("Hammer", scale: 1.3f) { Tools.Hammer.Drawn() };
        figure.Find("Rig/Hips/Arm.R/Slot.R")!.Add(hammer);
        var hut = new SceneObject("Hut", HutAt, new(0, 180 + AlongLand, 0), HutSize) { Cabin.Build(HouseStyle.All[0], Town.HipRoof) };
        var raft = new SceneObject("Raft", new Vector3(0, -Deck, 0), new(0, AlongLand, 0)) { Harbour.RaftDeck.Drawn() };
        return new("Foreman", new Vector3(0, landTop, 0), new(0, 180 - AlongLand, 0))
        {
            new Foreman { Engine = engine, LandTop = landTop, Raft = raft, Hut = hut, Hammer = hammer, Animator = animator },
            new ContactShade { Radius = .26f }, figure, raft, hut,
        };
    }

    protected override void OnUpdate()
    {
        var toUs = Stage.Current.Camera.Position - Transform.Position;
        float heading = MathF.Atan2(toUs.X, toUs.Z) * 180 / MathF.PI;
        Transform.LocalRotation = Transform.LocalRotation.Nearing(Angles3.ToRotation(0, heading, 0), TurnPace);
        Build();
        if (Tweens.IsTweening(Transform))
        {
            Raft.Transform.Position = landing;      // it waits there for him
            return;
        }

        if (Clock.Time < nextLook) return;
        nextLook = Clock.Time + BetweenLooks;
        hasHouse = Engine.LevelBlocks.Exists(static block => block.Coordinates.Y > 0);
        bool isLonely = Scenes.Find<HamletCraftCharacter>() == null;
        bool isFree = isLonely && IsFree(cell), isAfloat = !isFree && IsOpenWater(cell);
        var next = isFree ? cell : (isLonely ? FindLand() : null) ?? (isAfloat ? cell : FindWater());
        Raft.SetActive(IsWater(next));
        if (next == cell) return;
        cell = next;
        var place = new Vector3(cell.X, LandTop, cell.Z);
        if (Raft.ActiveSelf) place -= (Vector3)TowardsUs * Closer;
        landing = place - new Vector3(0, Deck, 0);
        Transform.TweenJump(place, JumpHeight, JumpSeconds);
    }

    private void Build()
    {
        hut = hut.Nearing(hasHouse || Tweens.IsTweening(Transform) ? 0 : 1, HutPace);
        Hut.Transform.LocalScale = new(HutSize * hut);
        float deck = float.Lerp(SmallRaft, 1, hut);
        Raft.Transform.LocalScale = new(deck, DeckHeight, deck);
        bool isBuilding = !hasHouse && !Engine.IsCelebrating && Clock.Time % (Hammers + LooksUp) < Hammers;
        Animator.Set(IsBuilding, isBuilding);
        Hammer.SetActive(isBuilding);
        var figure = Animator.Transform;
        figure.LocalPosition = BesideHut * hut;
        figure.LocalRotation = figure.LocalRotation.Nearing(Angles3.ToRotation(0, isBuilding ? AtWork : 0, 0), TurnPace);
    }

    private bool IsWater(Vector3Int place) => Engine.GetBlock(place) == null;

    /// <summary>No land beside it, whose people he would hide.</summary>
    private bool IsOpenWater(Vector3Int place)
    {
        bool isOpen = IsWater(place);
        for (int side = 0; side < BlockDirections.SIDESCOUNT; side++) isOpen &= IsWater(place + ((BlockDirection)side).ToVector3Int());
        return isOpen;
    }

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

    /// <summary>Off the corner on our right: before the village he would hide its people.</summary>
    private Vector3Int FindWater()
    {
        var right = Stage.Current.Camera.Right;
        var (corner, farthest) = (cell, float.MinValue);
        foreach (var block in Engine.LevelBlocks)
        {
            float aside = Vector3.Dot(block.Coordinates with { Y = 0 }, right);
            if (aside > farthest) (corner, farthest) = (block.Coordinates with { Y = 0 }, aside);
        }

        var water = corner + TowardsUs;
        while (!IsWater(water)) water += TowardsUs;     // as the village is turned, there may be land before that corner
        return water;
    }

    /// <summary>From a cell to the one beyond its nearest corner.</summary>
    private static Vector3Int TowardsUs
    {
        get
        {
            var view = Stage.Current.Camera.Forward;
            return new(view.X > 0 ? -1 : 1, 0, view.Z > 0 ? -1 : 1);
        }
    }

    private static float Nearness(Vector3Int place)
    {
        var view = Stage.Current.Camera.Forward;
        return -(place.X * view.X + place.Z * view.Z);
    }
}
