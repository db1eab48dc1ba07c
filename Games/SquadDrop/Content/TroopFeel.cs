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
    private const float ThrownUp = 3.4f, ThrownBack = 2.1f, Topple = 5.5f, Lies = .38f, Gone = .22f;

    /// <summary>How fast a blow pushes somebody back for each point that it takes, and the most that it can.</summary>
    private const float Push = .22f, MostPush = 5.5f;

    /// <summary>From here on a push lifts him off his feet.</summary>
    private const float Lifting = 2.4f, FlightSeconds = .5f, FlightHeight = 1.25f;

    /// <summary>
    /// Any other blow bowls him over where he stands: one sees it, but it moves nobody. Then he keeps his feet for a while.
    /// </summary>
    private const float TumbleSeconds = .62f, TumbleHeight = .7f, TumbleReach = .55f, Steady = .9f, Heaviest = 1.3f;

    /// <summary>Around it he turns, or his head would go through the ground.</summary>
    private const float Belly = .75f;

    private BattleFeel? battle;
    private Vector3 drift, aside;
    private float heading, health, hurt, height, flight, seconds, rise, steadyUntil;
    private bool hasFallen, isDropping, isThrown;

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
        (flight, seconds, rise, aside) = (FlightSeconds, FlightSeconds, FlightHeight, Vector3.Zero);
    }

    /// <summary>Bowls him over on the spot, if he isn't too heavy.</summary>
    /// <param name="way">Where to, along the ground.</param>
    public void Tumble(Vector3 way)
    {
        hurt = ShudderSeconds;
        if (hasFallen || isDropping || flight > 0 || Unit.IsRooted || Size > Heaviest || Clock.Time < steadyUntil) return;
        (flight, seconds, rise) = (TumbleSeconds, TumbleSeconds, TumbleHeight);
        aside = Vector3.Transform(way, Quaternion.Inverse(Transform.Rotation)) * TumbleReach;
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
        Object.Add(new ContactShade { Radius = .42f * Size, Floor = 0 });
        Look.Parent!.Object.Add(new GlancesBack { IsActor = true });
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

        if (flight > 0) Whirl();
        else Turn();
        if (Unit.Health < health)
        {
            Throw(Transform.Forward * -MathF.Min((health - Unit.Health) * Push, MostPush));
            health = Unit.Health;
            Tumble(-Transform.Forward);
            if (battle != null) battle.Hurt(Size);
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
        if (battle != null) battle.Arrived(Transform.Position, Size, Unit.PlayerTeam);
    }

    private void Drift()
    {
        if (drift == Vector3.Zero) return;
        Transform.Position += drift * Clock.Delta;
        if (!isThrown) drift *= MathF.Exp(-Grip * Clock.Delta);
        if (drift.LengthSquared() < StillEnough) drift = Vector3.Zero;
    }

    /// <summary>Once over backwards, until he is on his feet again.</summary>
    private void Whirl()
    {
        flight = MathF.Max(0, flight - Clock.Delta);
        if (flight <= 0)
        {
            Settle();
            return;
        }

        float done = 1 - flight / seconds, belly = Belly * Size;
        var (sin, cos) = MathF.SinCos(done * MathF.Tau);
        Look.LocalAngles = new(-360 * done, 0, 0);
        Look.LocalPosition = new Vector3(0, height + rise * 4 * done * (1 - done) + belly * (1 - cos), belly * sin)
            + aside * MathF.Sin(done * MathF.PI);
    }

    private void Settle()
    {
        (isThrown, steadyUntil) = (false, Clock.Time + Steady);
        (Look.LocalPosition, Look.LocalAngles) = (new(0, height, 0), Vector3.Zero);
        if (battle != null) battle.Landed(Transform.Position, Size);
    }

    /// <summary>The rules turn him at once; his body follows as fast as feet allow.</summary>
    private void Turn()
    {
        float goal = Transform.Angles.Y, off = Angles3.Difference(heading, goal), most = DegreesPerSecond * Clock.Delta;
        heading += Math.Clamp(off, -most, most);
        float behind = Angles3.Difference(goal, heading);
        if (MathF.Abs(behind - Look.LocalAngles.Y) > StillEnough) Look.LocalAngles = new(0, behind, 0);
    }

    private void Fall()
    {
        hasFallen = true;
        Look.KillTweens();
        (Look.LocalPosition, Look.LocalAngles, Look.LocalScale) = (new(0, height, 0), Vector3.Zero, new(Size));
        Look.TweenScale(0, Gone).Delay(Lies);        // who lies about head down would spoil the picture of the others
        if (battle != null) battle.Fell(Transform.Position, Size);
        if (Get<Body>() is not { } body) return;
        body.AddVelocity(new Vector3(0, ThrownUp, 0) - Transform.Forward * ThrownBack);
        body.Spin = Transform.Right * -Topple;
    }
}
