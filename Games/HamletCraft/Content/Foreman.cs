namespace Quandrel.HamletCraft.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Village;

/// <summary>The player himself: floats beside his village on a raft, which makes room for land, and is glad of all that is built.</summary>
internal sealed class Foreman : Component
{
    private const float Size = .54f, BetweenLooks = .15f, JumpSeconds = .35f, JumpHeight = .6f, TurnPace = 7;
    private const float Deck = .247f, DeckHeight = .95f, Raft = .6f, HeadWide = .42f;

    /// <summary>The raft lies so much nearer to the village than the middle of its cell.</summary>
    private const float Closer = .15f;

    private static readonly StateTable Moves = new StateTable()
        .Add("Wave", FigureClips.WaveHand).Add("Clap", FigureClips.Clap).Add("Dance", FigureClips.Dance, next: "Wave")
        .Go("Wave", "Clap", When.Done).Go("Clap", "Dance", When.Done);

    private Vector3Int cell;
    private float nextLook;
    private Vector3 landing;

    public required HamletCraftEngine Engine { get; init; }
    public required float LandTop { get; init; }
    public required Transform Float { get; init; }

    /// <summary>Whoever taps him doesn't mean what he hides, once there is something to hide.</summary>
    public required Collider Body { get; init; }

    public static SceneObject Build(HamletCraftEngine engine, float landTop)
    {
        var figure = Figure.Create(Outfit.Player, "Figure");
        figure.Transform.LocalScale = new(Size);
        figure.Add(new PlayersHat());
        figure.Add(new Animator(Moves));
        // along the land, of which we see a corner
        var raft = new SceneObject("Raft", new Vector3(0, -Deck, 0), new(0, -VillageView.FirstHeading, 0)) { Harbour.RaftDeck.Drawn() };
        raft.Transform.LocalScale = new(Raft, DeckHeight, Raft);
        var body = new CapsuleCollider { Radius = Size * HeadWide, Height = Size * Figure.Height, Centre = new(0, Size * Figure.Height / 2, 0) };
        return new("Foreman", new Vector3(0, landTop, 0), new(0, 180 + VillageView.FirstHeading, 0))
        {
            new Foreman { Engine = engine, LandTop = landTop, Float = raft.Transform, Body = body }, body, new ContactShade { Radius = .26f },
            figure, raft,
        };
    }

    protected override void OnUpdate()
    {
        Body.Enabled = Engine.LevelBlocks.Count > 0;
        var toUs = Stage.Current.Camera.Position - Transform.Position;
        float heading = MathF.Atan2(toUs.X, toUs.Z) * 180 / MathF.PI;
        Transform.LocalRotation = Transform.LocalRotation.Nearing(Angles3.ToRotation(0, heading, 0), TurnPace);
        if (Tweens.IsTweening(Transform))
        {
            Float.Position = landing;      // it waits there for him
            return;
        }

        if (Clock.Time < nextLook) return;
        nextLook = Clock.Time + BetweenLooks;
        if (!IsOpenWater(cell)) Move(FindWater());
    }

    private void Move(Vector3Int next)
    {
        if (next == cell) return;
        var place = new Vector3(next.X, LandTop, next.Z) - (Vector3)TowardsUs * Closer;
        landing = place - new Vector3(0, Deck, 0);
        Transform.TweenJump(place, JumpHeight, JumpSeconds);
        cell = next;
    }

    private bool IsWater(Vector3Int place) => Engine.GetBlock(place) == null;

    /// <summary>No land beside it, whose people he would hide.</summary>
    private bool IsOpenWater(Vector3Int place)
    {
        bool isOpen = IsWater(place);
        for (int side = 0; side < BlockDirections.SIDESCOUNT; side++) isOpen &= IsWater(place + ((BlockDirection)side).ToVector3Int());
        return isOpen;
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
}
