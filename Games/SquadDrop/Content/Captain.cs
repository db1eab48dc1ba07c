namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// The player himself: goes out into the field behind his people and throws what he has, and defends his castle from its tower while foes come near.
/// He is with his people when the enemy's castle falls.
/// </summary>
internal sealed class Captain : Component
{
    private const string Order = "Order";

    /// <summary>Larger than his people: one looks for him first.</summary>
    private const float Size = 1.2f;

    private const float DropSeconds = .7f, ToUs = 207, ToTheLane = 244, ToThrow = 229, TurnSeconds = .16f, OrderSeconds = .8f, ThrowSeconds = .8f;

    /// <summary>Where he lands, before his people; when, and from how high. Whoever is late hops behind him.</summary>
    private const float Front = Field.EnemyGate - 4.2f, HopHeight = 1.4f, JoinsAfter = 1.1f, Above = 7;

    /// <summary>Where his friends stand: beside him, and a little behind.</summary>
    private const float Aside = 1.05f, Back = .4f, Mockers = 1.2f;
    private const int MostMockers = 4;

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

    private static readonly StateTable Moves = new StateTable().Add("Idle", FigureClips.Idle).Add("Cheer", FigureClips.Cheer)
        .Add("Shiver", FigureClips.Shiver)
        .AddTriggered(Order, Command, next: "Idle", restarts: true).GoFromAny("Cheer", When.On("Cheer")).GoFromAny("Shiver", When.On("Beaten"))
        .Add("Alarm", Alarm).GoFromAny("Alarm", When.On("Afraid")).Go("Alarm", "Idle", When.Off("Afraid"))
        .Go("Cheer", "Idle", When.Off("Cheer")).Add(Pelting.Throw, FigureClips.Throw, next: "Idle")
        .GoFromAny(Pelting.Throw, When.Trigger(Pelting.Throw));

    /// <summary>So long he is glad or afraid after an arrow or a blow has struck a castle.</summary>
    private const float Feels = 1.6f;

    /// <summary>Nobody who commands stands still for longer while his people fight.</summary>
    private const float Again = 2.6f;

    /// <summary>Where he stands in the field, beside the way of those who come out of his gate.</summary>
    private static readonly Vector3 Post = new(1.96f, 0, -2);

    /// <summary>Foes nearer than this send him back to his tower. He changes his place no more often than so.</summary>
    private const float Safe = 1.4f, Stays = 5, WalkSeconds = .7f, LeapHeight = 1.5f;

    private bool isOver;
    private Vector3 tower;
    private float movedAt = float.MinValue, throwsUntil;
    private float ownHealth, enemyHealth, gladUntil, afraidUntil, ordered;

    public required SquadDropEngine Engine { get; init; }
    public required BattleFeel Battle { get; init; }
    public required Animator Animator { get; init; }

    public bool IsOut { get; private set; }

    private bool IsLeaping => Clock.Time < movedAt + WalkSeconds;

    public static SceneObject Build(Season season, SquadDropEngine engine, BattleFeel battle)
    {
        var captain = Figure.Create(Outfit.Player, "Captain");
        var place = captain.Transform;
        place.LocalPosition = Stronghold.Lookout(season) + new Vector3(0, 0, Field.OwnGate);
        (place.LocalAngles, place.LocalScale) = (new(0, ToUs, 0), new(Size));
        var animator = new Animator(Moves);
        captain.Add(animator);
        captain.Add(new GlancesBack { IsActor = true, HoldsHeadUp = .45f });
        captain.Add(new PlayersHat());
        captain.Add(new Gasping { IsAfraid = () => animator.IsOn("Afraid") });
        var self = new Captain { Engine = engine, Battle = battle, Animator = animator };
        captain.Add(self);
        var pelting = new Pelting
        {
            Engine = engine, Season = season, Moves = animator, IsOwn = true, Every = 2.1f, First = 2.5f,
            Rival = () => engine.EnemyBase != null ? engine.EnemyBase.Transform : null,
            IsReady = () => !self.IsLeaping && Clock.Time > self.ordered + OrderSeconds,
        };
        pelting.Aimed += self.TurnToThrow;
        captain.Add(pelting);
        return captain;
    }

    protected override void OnStarted()
    {
        tower = Transform.Position;
        Battle.Sent += Send;
    }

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
        Transform.TweenScale(1, DropSeconds);       // the end shows him from near by, among others
        if (isBeaten)
        {
            Transform.TweenMoveY(.2f, DropSeconds).Ease(Ease.InQuad);
            Tweens.After(DropSeconds, BeMocked).For(this);
        }
        else Tweens.After(JoinsAfter, Join).For(this);
    }

    private void FeelWithThem()
    {
        if (Engine.PlayerBase == null || Engine.EnemyBase == null) return;
        if (Engine.PlayerBase.Health < ownHealth) afraidUntil = Clock.Time + Feels;
        if (Engine.EnemyBase.Health < enemyHealth) gladUntil = Clock.Time + Feels;
        (ownHealth, enemyHealth) = (Engine.PlayerBase.Health, Engine.EnemyBase.Health);
        bool isAfraid = Clock.Time < afraidUntil && Clock.Time > throwsUntil;
        Animator.Set("Afraid", isAfraid);
        Animator.Set("Cheer", Clock.Time < gladUntil && !isAfraid && Clock.Time > throwsUntil);
        bool hasPeople = false, isSafe = true;
        foreach (var unit in Engine.Units)
        {
            if (unit.IsRooted) continue;
            hasPeople |= unit.PlayerTeam;
            isSafe &= unit.PlayerTeam || unit.Transform.Position.Z > Safe;
        }

        if ((hasPeople && isSafe) != IsOut && (!isSafe || Clock.Time > movedAt + Stays)) Leap(!IsOut);
        if (hasPeople && Clock.Time > gladUntil && !isAfraid && Clock.Time > ordered + Again) Send();
    }

    private void Send()
    {
        if (isOver || IsLeaping || Clock.Time < throwsUntil) return;
        ordered = Clock.Time;
        Animator.Trigger(Order);
        Transform.KillTweens();
        Tweens.Sequence().Append(Transform.TweenLocalRotate(new Vector3(0, ToTheLane, 0), TurnSeconds)).Wait(OrderSeconds)
            .Append(Transform.TweenLocalRotate(new Vector3(0, ToUs, 0), TurnSeconds * 2)).For(Transform);
    }

    private void Leap(bool isOut)
    {
        (IsOut, movedAt) = (isOut, Clock.Time);
        Transform.KillTweens();
        Transform.LocalAngles = new(0, ToUs, 0);
        Transform.TweenJump(isOut ? Post : tower, LeapHeight, WalkSeconds);
    }

    /// <summary>From the side: whoever throws straight away from us shows his cap.</summary>
    private void TurnToThrow()
    {
        throwsUntil = Clock.Time + ThrowSeconds;
        Transform.KillTweens();
        Tweens.Sequence().Append(Transform.TweenLocalRotate(new Vector3(0, ToThrow, 0), TurnSeconds)).Wait(ThrowSeconds)
            .Append(Transform.TweenLocalRotate(new Vector3(0, ToUs, 0), TurnSeconds * 2)).For(Transform);
    }

    /// <summary>Some of those who have beaten him hop to his sides, and make faces over it.</summary>
    private void BeMocked()
    {
        int number = 0;
        foreach (var unit in Engine.Units)
        {
            if (unit.PlayerTeam || unit.IsRooted) continue;
            float side = number % 2 == 0 ? -1 : 1, row = number / 2;
            var place = Transform.Position + new Vector3(side * (Mockers + row * Aside), 0, Back * (row + .5f));
            unit.Transform.TweenJump(place with { Y = 0 }, HopHeight, DropSeconds);
            if (++number == MostMockers) break;
        }
    }

    /// <summary>Comes down in place of those who have won.</summary>
    private void Join()
    {
        (Transform.Position, Transform.Angles) = (new(0, Above, Front), new(0, 180, 0));
        Transform.TweenMoveY(0, DropSeconds).Ease(Ease.InQuad);
        foreach (var unit in Engine.Units)
        {
            if (unit.IsRooted) continue;
            unit.Transform.KillTweens();
            unit.Transform.TweenScale(0, DropSeconds / 2);       // a heap of hats behind him would be all that one sees
        }

        foreach (int side in FigureParts.Sides) Bring(new(side * Aside, 0, Front + Back));
    }

    /// <summary>Nobody wins alone: somebody of his cheers beside him.</summary>
    private void Bring(Vector3 place)
    {
        Engine.CreateUnit(Engine._cardUnits[place.X < 0 ? 0 : 1], playerTeam: true);
        var friend = Engine.Units[^1];
        (friend.Transform.Position, friend.Transform.Angles) = (place, new(0, 180, 0));
        if (friend._animator != null) friend._animator.Set("Cheer", true);
    }
}
