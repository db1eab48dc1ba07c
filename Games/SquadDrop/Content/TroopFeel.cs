namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Gives a fighter his weight: he drops in, turns like somebody with feet, hops under blows, and is thrown on his back in the end.
/// </summary>
internal sealed class TroopFeel : Component
{
    private const float DropFrom = .9f, DropSeconds = .34f, Grown = .9f;
    private const float DegreesPerSecond = 540, Shudder = .16f, ShudderSeconds = .22f, StillEnough = .004f;
    private const float ThrownUp = 3.4f, ThrownBack = 2.1f, Topple = 5.5f;

    /// <summary>A blow makes him hop where he stands: one sees it, but it moves nobody. Then he keeps his feet for a while.</summary>
    private const float TumbleSeconds = .5f, TumbleHeight = .4f, TumbleReach = .3f, Steady = 1.2f, Heaviest = 1.3f;

    /// <summary>Whoever is in the air has his face to us and tips to a side, around his belly: soles and the bottom of a head tell nothing.</summary>
    private const float Belly = .75f, TwirlPerSecond = 1100, TipStruck = 16, LeansBack = -14;

    /// <summary>So far before his middle a blow meets him.</summary>
    private const float Chest = .68f;

    /// <summary>Who strikes at somebody looks across the field, and so many degrees away from us: one sees his face and his blow.</summary>
    private const float Across = 68;

    /// <summary>On his way he shows us his face; whoever fights has eyes for his foe, and looks round now and then.</summary>
    private readonly GlancesBack glances = new() { IsActor = true, Away = 5, HoldsHeadUp = .35f };

    private BattleFeel? battle;
    private Vector3 tossed;
    private float heading, health, hurt, height, flight, steadyUntil;
    private bool hasFallen, isDropping, strikesAcross;

    public required SquadDropUnit Unit { get; init; }
    public required Transform Look { get; init; }
    public required float Size { get; init; }

    /// <summary>Towards the nearer edge of the lane.</summary>
    private int Side => Transform.Position.X < 0 ? 1 : -1;

    private Vector3 Facing
    {
        get
        {
            var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(heading));
            return new(sine, 0, cosine);
        }
    }

    private float HeadingToUs
    {
        get
        {
            var way = Stage.Current.Camera.Position - Transform.Position;
            return float.RadiansToDegrees(MathF.Atan2(way.X, way.Z));
        }
    }

    protected override void OnStarted()
    {
        if (Object.Layer == ModelView.UiLayer)
        {
            Enabled = false;
            return;
        }

        battle = Scenes.Find<BattleFeel>();
        (health, heading, height) = (Unit.Health, Transform.Angles.Y, Look.LocalPosition.Y);
        Look.Parent!.Object.Add(new ContactShade { Radius = .42f * Size, Floor = 0 });
        Look.Parent!.Object.Add(glances);
        if (Transform.LocalScale.Y < Grown) Drop();
    }

    protected override void OnLateUpdate()
    {
        if (hasFallen) return;
        if (Unit.Dead)
        {
            Fall();
            return;
        }

        TakeStance();
        if (flight > 0) Whirl();
        else Turn();
        if (Unit.Health < health)
        {
            health = Unit.Health;
            Tumble();
            if (battle != null) battle.Hurt(Transform.Position + Facing * Chest, Size);
        }

        if (hurt <= 0 || isDropping) return;
        hurt = MathF.Max(0, hurt - Clock.Delta);
        float squash = Shudder * hurt / ShudderSeconds;
        Look.LocalScale = new Vector3(1 + squash, 1 - squash, 1 + squash) * Size;
    }

    protected override void OnDestroyed() => Look.KillTweens();

    private void Drop()
    {
        isDropping = true;
        Transform.CompleteTweens();         // nobody is a dwarf on his way down
        Look.LocalPosition = new(0, height + DropFrom, 0);
        Tweens.Sequence().Append(Look.TweenLocalMoveY(height, DropSeconds).Ease(Ease.InQuad)).Call(Land)
            .Append(Look.TweenScale(new Vector3(1.14f, .84f, 1.14f) * Size, .07f))
            .Append(Look.TweenScale(new Vector3(.94f, 1.08f, .94f) * Size, .1f)).Append(Look.TweenScale(Size, .1f)).Call(() => isDropping = false)
            .For(Look);
    }

    private void Land()
    {
        if (battle != null) battle.Arrived(Transform.Position, Size, Unit.PlayerTeam);
    }

    private void Tumble()
    {
        hurt = ShudderSeconds;
        if (hasFallen || isDropping || flight > 0 || Unit.IsRooted || Size > Heaviest || Clock.Time < steadyUntil) return;
        flight = TumbleSeconds;
        tossed = Vector3.Transform(-Facing, Quaternion.Inverse(Transform.Rotation)) * TumbleReach;
    }

    private void TakeStance()
    {
        var foe = Unit.Target;
        bool fights = foe != null && Unit._animator != null && !Unit._animator.IsOn("moving");
        strikesAcross = fights && foe != null && !foe.IsRooted;
        glances.IsActor = !strikesAcross;
        if (flight <= 0 && !isDropping) Look.LocalPosition = new(0, height, 0);
    }

    /// <summary>Up and down again, tipped to the side to which he is thrown.</summary>
    private void Whirl()
    {
        flight = MathF.Max(0, flight - Clock.Delta);
        if (flight <= 0)
        {
            Settle();
            return;
        }

        float done = 1 - flight / TumbleSeconds, swing = MathF.Sin(done * MathF.PI);
        var belly = new Vector3(0, Belly * Size, 0);
        TurnTo(HeadingToUs, TwirlPerSecond);
        Look.LocalAngles = new(LeansBack * swing, heading - Transform.Angles.Y, TipStruck * Side * swing);
        Look.LocalPosition = new Vector3(0, height + TumbleHeight * 4 * done * (1 - done), 0) + tossed * swing
            + belly - Vector3.Transform(belly, Look.LocalRotation);
    }

    private void Settle()
    {
        steadyUntil = Clock.Time + Steady;
        (Look.LocalPosition, Look.LocalAngles) = (new(0, height, 0), Vector3.Zero);
        if (battle != null) battle.Landed(Transform.Position, Size);
    }

    /// <summary>The rules turn him at once; his body follows as fast as feet allow.</summary>
    private void Turn()
    {
        TurnTo(strikesAcross ? HeadingToUs + (Unit.PlayerTeam ? -Across : Across) : Transform.Angles.Y, DegreesPerSecond);
        float behind = Angles3.Difference(Transform.Angles.Y, heading);
        if (MathF.Abs(behind - Look.LocalAngles.Y) > StillEnough) Look.LocalAngles = new(0, behind, 0);
    }

    private void Fall()
    {
        hasFallen = true;
        Look.KillTweens();
        (Look.LocalPosition, Look.LocalAngles, Look.LocalScale) = (new(0, height, 0), Vector3.Zero, new(Size));
        if (battle != null) battle.Fell(Transform.Position, Size);
        if (Get<Body>() is not { } body) return;
        body.AddVelocity(new Vector3(0, ThrownUp, 0) - Transform.Forward * ThrownBack);
        body.Spin = Transform.Right * -Topple;
    }

    private void TurnTo(float goal, float perSecond)
    {
        float most = perSecond * Clock.Delta;
        heading += Math.Clamp(Angles3.Difference(heading, goal), -most, most);
    }
}
