namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Gives a fighter his weight: he drops in, turns like somebody with feet, shudders under blows, and is thrown on his back in the end.
/// </summary>
internal sealed class TroopFeel : Component
{
    private const float DropFrom = 3.4f, DropSeconds = .34f, Grown = .9f;
    private const float DegreesPerSecond = 540, Shudder = .16f, ShudderSeconds = .22f, StillEnough = .004f;
    private const float ThrownUp = 3.4f, ThrownBack = 2.1f, Topple = 5.5f;

    private BattleFeel? battle;
    private float heading, health, hurt, height;
    private bool hasFallen, isDropping;

    public required SquadDropUnit Unit { get; init; }
    public required Transform Look { get; init; }
    public required float Size { get; init; }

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

        Turn();
        if (Unit.Health < health)
        {
            health = Unit.Health;
            hurt = ShudderSeconds;
            if (battle != null) battle.Hurt(Size);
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
        Look.LocalPosition = new(0, height + DropFrom, 0);
        Tweens.Sequence().Append(Look.TweenLocalMoveY(height, DropSeconds).Ease(Ease.InQuad)).Call(Land)
            .Append(Look.TweenScale(new Vector3(1.25f, .7f, 1.25f) * Size, .07f))
            .Append(Look.TweenScale(new Vector3(.94f, 1.08f, .94f) * Size, .1f)).Append(Look.TweenScale(Size, .1f)).Call(() => isDropping = false)
            .For(Look);
    }

    private void Land()
    {
        if (battle != null) battle.Landed(Transform.Position, Size, Unit.PlayerTeam);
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
        if (battle != null) battle.Fell(Transform.Position, Size);
        if (Get<Body>() is not { } body) return;
        body.AddVelocity(new Vector3(0, ThrownUp, 0) - Transform.Forward * ThrownBack);
        body.Spin = Transform.Right * -Topple;
    }
}
