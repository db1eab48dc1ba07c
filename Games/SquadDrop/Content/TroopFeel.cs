namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Gives a fighter his weight: he drops in, turns like somebody with feet, staggers back under blows, flies when something large bursts beside him,
/// and is thrown on his back in the end.
/// </summary>
internal sealed class TroopFeel : Component
{
    private const float DropFrom = .9f, DropSeconds = .34f, Grown = .9f;
    private const float DegreesPerSecond = 540, Shudder = .16f, ShudderSeconds = .22f, StillEnough = .004f;
    private const float ThrownUp = 3.4f, ThrownBack = 2.1f, Topple = 5.5f, Sprawl = 40, Lies = .5f, Gone = .2f;

    /// <summary>One sees him fly so much farther than his body does, at which somebody may still shoot.</summary>
    private const float Farther = 1.8f;

    /// <summary>How fast a blow pushes somebody back for each point that it takes, and the most that it can.</summary>
    private const float Push = .22f, MostPush = 5.5f;

    /// <summary>From here on a push lifts him off his feet.</summary>
    private const float Lifting = 2.4f, FlightSeconds = .5f, FlightHeight = 1;

    /// <summary>
    /// Any other blow makes him hop where he stands: one sees it, but it moves nobody. Then he keeps his feet for a while.
    /// </summary>
    private const float TumbleSeconds = .5f, TumbleHeight = .4f, TumbleReach = .3f, Steady = 1.2f, Heaviest = 1.3f;

    /// <summary>What bursts beside him tosses him up, not so high that he hides who stands behind, and puts him down where he was.</summary>
    private const float TossSeconds = .7f, TossHeight = .75f, TossReach = .2f;

    /// <summary>Whoever is in the air has his face to us and tips to a side, around his belly: soles and the bottom of a head tell nothing.</summary>
    private const float Belly = .75f, TwirlPerSecond = 1100, TipThrown = 28, TipStruck = 16, LeansBack = -14, TipsPerSecond = 7;

    /// <summary>So far before his middle a blow meets him.</summary>
    private const float Chest = .68f;

    /// <summary>Of his head: neither balls nor stars fly past before it.</summary>
    private const float Face = .42f;

    /// <summary>Who strikes at somebody looks across the field, and so many degrees away from us: one sees his face and his blow.</summary>
    private const float Across = 68;

    /// <summary>On his way he shows us his face; whoever fights has eyes for his foe, and looks round now and then.</summary>
    private readonly GlancesBack glances = new() { IsActor = true, Away = 5, HoldsHeadUp = .35f };

    private BattleFeel? battle;
    private Ranks? ranks;
    private Vector3 drift, tossed, fellAt;
    private float heading, health, hurt, height, foot, top, flight, seconds, rise, steadyUntil, tipped;
    private bool hasFallen, isDropping, isThrown, strikesAcross;

    public required SquadDropUnit Unit { get; init; }
    public required Transform Look { get; init; }
    public required float Size { get; init; }

    /// <summary>How soon the ground stops whoever slides over it.</summary>
    public required float Grip { get; init; }

    /// <summary>Pushes him aside, and head over heels where it is strong enough. Who is large hardly moves.</summary>
    /// <param name="speed">Units a second, along the ground.</param>
    public void Throw(Vector3 speed)
    {
        if (hasFallen || Unit.IsRooted) return;
        drift = speed / (Size * Size);
        if (isThrown || isDropping || drift.Length() < Lifting) return;
        isThrown = true;
        (flight, seconds, rise, tossed) = (FlightSeconds, FlightSeconds, FlightHeight, Vector3.Zero);
    }

    /// <summary>Bowls him over on the spot, if he isn't too heavy.</summary>
    /// <param name="way">Where to, along the ground.</param>
    public void Tumble(Vector3 way) => Hop(way, TumbleSeconds, TumbleHeight, TumbleReach);

    /// <summary>The same, high up into the air.</summary>
    public void Toss(Vector3 way) => Hop(way, TossSeconds, TossHeight, TossReach);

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
            var way = Stage.Current.Camera.Position - Unit.Shown;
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

        (battle, ranks) = (Scenes.Find<BattleFeel>(), Scenes.Find<Ranks>());
        (health, heading, height, foot) = (Unit.Health, Transform.Angles.Y, Look.LocalPosition.Y, Look.Parent!.LocalPosition.Y);
        if (Unit._healtBarPoint is { } bar) top = bar.LocalPosition.Y;
        Look.Parent.Object.Add(new ContactShade { Radius = .42f * Size, Floor = 0 });
        Look.Parent!.Object.Add(glances);
        Look.Object.FindDeep("Prop Slot")!.Add(new SceneObject("Face") { new KeptFree { Radius = Face } });
        if (Transform.LocalScale.Y < Grown) Drop();
    }

    protected override void OnLateUpdate()
    {
        if (hasFallen)
        {
            LieInTheAir();
            return;
        }

        if (Unit.Dead)
        {
            Fall();
            return;
        }

        StepAside();
        TakeStance();
        if (flight > 0) Whirl();
        else Turn();
        if (Unit.Health < health)
        {
            Throw(Transform.Forward * -MathF.Min((health - Unit.Health) * Push, MostPush));
            health = Unit.Health;
            Tumble(-Facing);
            if (battle != null) battle.Hurt(Unit.Shown + Facing * Chest, Size);
        }

        Drift();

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
        if (battle != null) battle.Arrived(Unit.Shown, Size, Unit.PlayerTeam);
    }

    private void Hop(Vector3 way, float inSeconds, float high, float far)
    {
        hurt = ShudderSeconds;
        if (hasFallen || isDropping || flight > 0 || Unit.IsRooted || Size > Heaviest || Clock.Time < steadyUntil) return;
        (flight, seconds, rise) = (inSeconds, inSeconds, high);
        tossed = Vector3.Transform(way, Quaternion.Inverse(Transform.Rotation)) * far;
    }

    /// <summary>Where there is room for him, and as large as there is room for all.</summary>
    private void StepAside()
    {
        float size = ranks == null || Unit.IsRooted ? 1 : ranks.Size;
        Look.Parent!.LocalScale = new(Army.Larger * size);
        Look.Parent.Position = Unit.Shown + new Vector3(0, foot, 0);
        if (Unit._healtBarPoint is { } bar) bar.Position = Unit.Shown + new Vector3(0, (top + Army.BelowBar) * size - Army.BelowBar, 0);
    }

    private void TakeStance()
    {
        var foe = Unit.Target;
        bool fights = foe != null && Unit._animator != null && !Unit._animator.IsOn("moving");
        strikesAcross = fights && foe != null && !foe.IsRooted;
        glances.IsActor = !strikesAcross;
        if (flight <= 0 && !isDropping) Look.LocalPosition = new(0, height, 0);
    }

    private void Drift()
    {
        if (drift == Vector3.Zero) return;
        Transform.Position += drift * Clock.Delta;
        if (!isThrown) drift *= MathF.Exp(-Grip * Clock.Delta);
        if (drift.LengthSquared() < StillEnough) drift = Vector3.Zero;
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

        float done = 1 - flight / seconds, swing = MathF.Sin(done * MathF.PI);
        var belly = new Vector3(0, Belly * Size, 0);
        TurnTo(HeadingToUs, TwirlPerSecond);
        Look.LocalAngles = new(LeansBack * swing, heading - Transform.Angles.Y, (rise > TumbleHeight ? TipThrown : TipStruck) * Side * swing);
        Look.LocalPosition = new Vector3(0, height + rise * 4 * done * (1 - done), 0) + tossed * swing
            + belly - Vector3.Transform(belly, Look.LocalRotation);
    }

    private void Settle()
    {
        (isThrown, steadyUntil) = (false, Clock.Time + Steady);
        (Look.LocalPosition, Look.LocalAngles) = (new(0, height, 0), Vector3.Zero);
        if (battle != null) battle.Landed(Unit.Shown, Size);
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
        (hasFallen, fellAt) = (true, Transform.Position);
        Look.KillTweens();
        (Look.LocalPosition, Look.LocalAngles, Look.LocalScale) = (new(0, height, 0), Vector3.Zero, new(Size));
        Look.TweenScale(0, Gone).Delay(Lies);        // who lies about head down would spoil the picture of the others
        if (battle != null) battle.Fell(Unit.Shown, Size);
        if (Get<Body>() is not { } body) return;
        body.AddVelocity(new Vector3(0, ThrownUp, 0) - Transform.Forward * ThrownBack);
        body.Spin = Transform.Right * -Topple;
    }

    /// <summary>His body topples as it may; what one sees of him goes with its middle, and keeps the face to us.</summary>
    private void LieInTheAir()
    {
        tipped = tipped.Nearing(Sprawl * Side, TipsPerSecond);
        TurnTo(HeadingToUs, TwirlPerSecond);
        var belly = new Vector3(0, Belly * Size, 0);
        var middle = Unit.Shown + Vector3.Transform(belly with { Y = belly.Y + height }, Transform.Rotation);
        Look.Rotation = Angles3.ToRotation(LeansBack, heading, tipped);
        Look.Position = middle + (Transform.Position - fellAt) * (Farther - 1) - Vector3.Transform(belly, Look.Rotation);
    }

    private void TurnTo(float goal, float perSecond)
    {
        float most = perSecond * Clock.Delta;
        heading += Math.Clamp(Angles3.Difference(heading, goal), -most, most);
    }
}
