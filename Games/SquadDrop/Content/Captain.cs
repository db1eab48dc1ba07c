namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// The player himself: leads his people from a tower of his castle, and is with them when the enemy's castle falls.
/// </summary>
internal sealed class Captain : Component
{
    private const string Order = "Order";

    /// <summary>Larger than his people: one looks for him first.</summary>
    private const float Size = 1.2f;

    private const float DropSeconds = .7f, Watches = 204, ToTheLane = 214, TurnSeconds = .16f, OrderSeconds = .8f;

    /// <summary>Where he lands, before his people; when, and from how high. </summary>
    private const float Front = Field.EnemyGate - 4.2f, JoinsAfter = .1f, Above = 7;

    /// <summary>So deep the sand or snow of his tower reaches up to him who is beaten.</summary>
    private const float InTheHeap = -.1f;

    /// <summary>Two friends carry him over the heads of all others: so high, each so far from the middle.</summary>
    private const float Carried = 1.25f, Aside = .4f;

    /// <summary>An arm points out the foe, from one foot to the other.</summary>
    private static readonly Clip Ready = new Clip("Ready", .9f, loops: true) { FadeIn = .18f }
        .Turn("Arm.R", [(0, new(-24, 0, 96)), (.5f, new(-24, 0, 112)), (1, new(-24, 0, 96))], Ease.InOutSine)
        .Scale("Arm.R", [(0, new Vector3(1.1f, 1.6f, 1.1f)), (1, new Vector3(1.1f, 1.6f, 1.1f))])
        .Turn("Hips", [(0, new(0, 0, -4)), (.5f, new(0, 0, 4)), (1, new(0, 0, -4))], Ease.InOutSine);

    /// <summary>Points out the way with a straight arm, and calls back to those who come.</summary>
    private static readonly Clip Command = new Clip(Order, .9f) { FadeIn = .1f }
        .Turn("Arm.R", [(0, new(0, 0, 17)), (.2f, new(-20, 0, 108)), (.5f, new(-20, 0, 124)), (.8f, new(-20, 0, 108)), (1, new(0, 0, 17))])
        .Scale("Arm.R", [(0, Vector3.One), (.2f, new(1.15f, 1.9f, 1.15f)), (.8f, new(1.15f, 1.9f, 1.15f)), (1, Vector3.One)])
        .Turn("Hips", [(0, default), (.2f, new(-4, 0, 8)), (.8f, new(-4, 0, 4)), (1, default)])
        .Turn("Head", [(0, Figure.HeadTip), (.25f, new(-12, -30, 8)), (.8f, new(-12, -30, 4)), (1, Figure.HeadTip)]);

    /// <summary>Waves both arms, and stands upright: his battlements would hide anybody who cowers.</summary>
    private static readonly Clip Alarm = new Clip("Alarm", .6f, loops: true) { FadeIn = .1f }
        .Turn("Arm.L", [(0, new(-14, 0, -100)), (.5f, new(-14, 0, -134)), (1, new(-14, 0, -100))])
        .Turn("Arm.R", [(0, new(-14, 0, 134)), (.5f, new(-14, 0, 100)), (1, new(-14, 0, 134))])
        .Scale("Arm.L", [(0, new Vector3(1.15f, 1.9f, 1.15f)), (1, new(1.15f, 1.9f, 1.15f))])
        .Scale("Arm.R", [(0, new Vector3(1.15f, 1.9f, 1.15f)), (1, new(1.15f, 1.9f, 1.15f))])
        .Turn("Hips", [(0, new(0, 0, -5)), (.5f, new(0, 0, 5)), (1, new(0, 0, -5))]);

    private static readonly StateTable Moves = new StateTable().Add("Idle", Ready).Add("Cheer", FigureClips.Cheer)
        .Add("Shiver", FigureClips.Shiver)
        .AddTriggered(Order, Command, next: "Idle", restarts: true).GoFromAny("Cheer", When.On("Cheer")).GoFromAny("Shiver", When.On("Beaten"))
        .Add("Alarm", Alarm).GoFromAny("Alarm", When.On("Afraid")).Go("Alarm", "Idle", When.Off("Afraid"))
        .Go("Cheer", "Idle", When.Off("Cheer"));

    /// <summary>So long he is glad or afraid after an arrow or a blow has struck a castle; in between he has to lead.</summary>
    private const float Feels = 1.6f, Calms = 2.8f;

    private bool isOver;
    private float ownHealth, enemyHealth, gladUntil, afraidUntil;

    public required SquadDropEngine Engine { get; init; }
    public required BattleFeel Battle { get; init; }
    public required Animator Animator { get; init; }

    /// <summary>The friends who carry him in the end.</summary>
    public List<SceneObject> Company { get; } = [];

    public static SceneObject Build(Season season, SquadDropEngine engine, BattleFeel battle)
    {
        var captain = Figure.Create(Outfit.Player, "Captain");
        var place = captain.Transform;
        place.LocalPosition = Stronghold.Lookout(season) + new Vector3(0, 0, Field.OwnGate);
        (place.LocalAngles, place.LocalScale) = (new(0, Watches, 0), new(Size));
        var animator = new Animator(Moves);
        captain.Add(animator);
        captain.Add(new GlancesBack { IsActor = true, ComesRound = false, HoldsHeadUp = .45f });
        captain.Add(new PlayersHat());
        captain.Add(new Gasping { IsAfraid = () => animator.IsOn("Afraid") });
        captain.Add(new Captain { Engine = engine, Battle = battle, Animator = animator });
        return captain;
    }

    protected override void OnStarted() => Battle.Sent += Send;

    protected override void OnDestroyed() => Battle.Sent -= Send;

    protected override void OnUpdate()
    {
        if (isOver) return;
        if (Engine.GameActive)
        {
            FeelWithThem();
            return;
        }

        isOver = true;
        bool isBeaten = Engine.PlayerBase == null || Engine.PlayerBase.Dead;
        Animator.Set("Afraid", false);
        Animator.Set("Cheer", !isBeaten);
        Animator.Set("Beaten", isBeaten);
        Transform.KillTweens(complete: true);
        if (isBeaten) Transform.TweenMoveY(InTheHeap, DropSeconds).Ease(Ease.InQuad);
        else Transform.TweenScale(1, DropSeconds);       // one of those who have won together
        Tweens.After(JoinsAfter, () => Gather(!isBeaten)).For(this);
    }

    private void FeelWithThem()
    {
        if (Engine.PlayerBase == null || Engine.EnemyBase == null) return;
        if (Engine.PlayerBase.Health < ownHealth) afraidUntil = Clock.Time + Feels;
        if (Engine.EnemyBase.Health < enemyHealth && Clock.Time > gladUntil + Calms) gladUntil = Clock.Time + Feels;
        (ownHealth, enemyHealth) = (Engine.PlayerBase.Health, Engine.EnemyBase.Health);
        bool isAfraid = Clock.Time < afraidUntil;
        Animator.Set("Afraid", isAfraid);
        Animator.Set("Cheer", Clock.Time < gladUntil && !isAfraid);
    }

    private void Send()
    {
        if (isOver) return;
        Animator.Trigger(Order);
        Transform.KillTweens();
        Tweens.Sequence().Append(Transform.TweenLocalRotate(new Vector3(0, ToTheLane, 0), TurnSeconds)).Wait(OrderSeconds)
            .Append(Transform.TweenLocalRotate(new Vector3(0, Watches, 0), TurnSeconds * 2)).For(Transform);
    }

    /// <summary>If his own people have won, he comes down onto their shoulders.</summary>
    private void Gather(bool isWon)
    {
        var (right, away) = (Stage.Current.Camera.Right, Vector3.Normalize(Stage.Current.Camera.Forward with { Y = 0 }));
        foreach (var thing in Spoils.Of(!isWon, isWon ? new(0, 0, Front) : Transform.Position with { Y = 0 }, right, away)) Scenes.Active.Add(thing);
        if (!isWon) return;
        (Transform.Position, Transform.Angles) = (new(0, Above, Front), new(0, 180, 0));
        Transform.TweenMoveY(Carried, DropSeconds).Ease(Ease.InQuad);
        foreach (int side in FigureParts.Sides) Bring(side);
    }

    /// <summary>Nobody wins alone.</summary>
    private void Bring(int side)
    {
        Engine.CreateUnit(Engine._cardUnits[side < 0 ? 0 : 1], playerTeam: true);
        var friend = Engine.Units[^1];
        (friend.Transform.Position, friend.Transform.Angles) = (new(side * Aside, 0, Front), new(0, 180, 0));
        Company.Add(friend.Object);
        if (friend._animator != null) friend._animator.Set("Cheer", true);
    }
}
