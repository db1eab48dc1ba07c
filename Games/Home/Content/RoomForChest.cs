namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Home.Grid;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.PlayerCharacter;

/// <summary>A chest as if of glass, which shows what an empty stand is for. Whoever stops beside it is told where the real one comes from.</summary>
internal sealed class RoomForChest : Component
{
    private const float Clearness = .3f, Size = .9f, Pause = .35f, Near = 2.4f, Beside = 1.1f, PerSecond = 9, Still = .01f;
    private const float Above = 1.25f, OverHead = 1.75f, Before = .8f, Wide = 310, High = 108;

    private const string Topic = "Room for a chest";

    private readonly SceneObject shape = Chests.Common.Create("Shape");

    private readonly SceneObject bubble = new("Bubble", new Vector3(0, Above, 0), scale: 0, active: false)
    {
        new WorldPanel { Nearness = 2 },
        new SceneObject("Face", RectTransform.At(Anchor.Centre, Anchor.Bottom, 0, 0, Wide, High))
        {
            new BubbleFace { Radius = 36 },
            Widgets.Text(RectTransform.Fill(12, 16, 12, 10), "Win your next\nchest in a game!", Theme.Plain(36) with { Wrap = true }),
        },
    };

    private PlayerCharacterEngine? engine;
    private GridEngine? grid;
    private BendPoint? view;
    private Transform? player;
    private Vector3 lastSeen;
    private float stood, shown;

    /// <summary>Where the real one comes to stand.</summary>
    public required SceneObject Place { get; init; }

    public bool IsTalking => shown > 0;

    protected override void OnCreated()
    {
        foreach (var part in shape.GetAllInChildren<MeshRenderer>(includeInactive: true)) (part.Pass, part.Opacity) = (DrawPass.Clear, Clearness);
        shape.Transform.LocalScale = new(Size);
        Object.Add(shape);
        Object.Add(bubble);
    }

    protected override void OnUpdate()
    {
        bool isEmpty = Place.Children.Count == 0;
        shape.SetActive(isEmpty);
        float goal = isEmpty && StandsBeside() ? 1 : 0;
        if (shown == goal) return;
        if (goal == 0 && shown == 1) Told.Note(Topic);
        shown = MathF.Abs(goal - shown) < Still ? goal : shown.Nearing(goal, PerSecond);
        bubble.Transform.LocalScale = new(shown);
        if (goal > 0 && player != null) bubble.Transform.Position = PlaceWords(player.Position, Transform.Position);
        bubble.SetActive(shown > 0);
    }

    /// <summary>Who only passes isn't bothered, nor he who has been told before, unless he asks by going right up to it.</summary>
    private bool StandsBeside()
    {
        if (player == null) player = Scenes.Find<PlayerCharacterVisuals>() is { } visuals ? visuals.Transform : null;
        if (engine == null) engine = Scenes.Find<PlayerCharacterEngine>();
        if (grid == null) grid = Scenes.Find<GridEngine>();
        if (view == null) view = Scenes.Find<BendPoint>();
        if (player == null || engine != null && engine.IsResting) return false;      // who sits is seen from near by: words would fill the picture
        if (view != null && view.Builder.IsLive) return false;      // nor would he see where he sets things
        if (grid != null && grid.CurrentTriggeredSection.CurrentValue.HasValue) return false;      // land costs no chest
        bool isStill = Vector3.Distance(player.Position, lastSeen) < Still;
        lastSeen = player.Position;
        var way = player.Position - Transform.Position;
        bool isTold = Told.Knows(Topic);
        stood = isStill && (way with { Y = 0 }).Length() < (isTold ? Beside : Near) ? stood + Clock.Delta : 0;
        return stood > Pause && Scenes.Find<ChestRemoveEffectBehavior>() == null       // a real one lies about: nothing may hide it
            && !(isTold && Scenes.FindAll<StandHere>().Exists(static ring => ring.Price.HasValue));     // he reads what land costs
    }

    /// <summary>
    /// Over the stand they would hide who is behind it, and leave the picture when he stands beside it: then they are his own thought.
    /// </summary>
    private static Vector3 PlaceWords(Vector3 who, Vector3 stand) =>
        who.Z > stand.Z || MathF.Abs(who.X - stand.X) > Before ? who + new Vector3(0, OverHead, 0) : stand + new Vector3(0, Above, 0);
}
