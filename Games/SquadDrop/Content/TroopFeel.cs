/*
 * Shows what happens to a unit on its figure: health, death and heading are read from Unit and
 * Transform, and come out as turn and scale of Look. OnStarted takes the first values and needs
 * Look to have a parent. From then on OnLateUpdate checks death, turning and blows in this order,
 * until Fall ends it. A BattleFeel in the scene is told of arrivals, blows and falls; without one
 * the figure moves all the same.
 */
namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Gives a fighter his weight: dust where he comes, feet that turn him, a shudder under blows, and a fall on his back in the end.</summary>
internal sealed class TroopFeel : Component
{
    private const float DegreesPerSecond = 540, Shudder = .16f, ShudderSeconds = .22f, StillEnough = .004f;
    private const float ThrownUp = 3.4f, ThrownBack = 2.1f, Topple = 5.5f;

    /// <summary>So far before his middle a blow meets him.</summary>
    private const float Chest = .68f;

    private BattleFeel? battle;
    private float heading, health, hurt;
    private bool hasFallen;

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
        (health, heading) = (Unit.Health, Transform.Angles.Y);
        Look.Parent!.Object.Add(new ContactShade { Radius = .42f * Size, Floor = 0 });
        Look.Parent!.Object.Add(new GlancesBack { IsActor = true, Away = 5, HoldsHeadUp = .35f });
        if (battle != null && !Unit.IsRooted) battle.Arrived(Transform.Position, Size, Unit.PlayerTeam);
    }

    protected override void OnLateUpdate()
    {
        if (hasFallen) return;
        // Death is asked first, so a killing blow reports a fall and no hurt.
        if (Unit.Dead)
        {
            Fall();
            return;
        }

        Turn();
        if (Unit.Health < health)
        {
            (health, hurt) = (Unit.Health, ShudderSeconds);
            if (battle != null) battle.Hurt(Transform.Position + Transform.Forward * Chest, Size);
        }

        if (hurt <= 0) return;
        // Stops at exactly 0, and that last pass still writes the plain Size. With .11 s left
        // squash is .08: 1.08 wide and .92 high, times Size.
        hurt = MathF.Max(0, hurt - Clock.Delta);
        float squash = Shudder * hurt / ShudderSeconds;
        Look.LocalScale = new Vector3(1 + squash, 1 - squash, 1 + squash) * Size;
    }

    /// <summary>The rules turn him at once; his body follows as fast as feet allow.</summary>
    private void Turn()
    {
        float most = DegreesPerSecond * Clock.Delta;
        heading += Math.Clamp(Angles3.Difference(heading, Transform.Angles.Y), -most, most);
        // Look gets just the lag: with the rules at 90 and heading at 9 it is -81, and shrinks to
        // 0.
        float behind = Angles3.Difference(Transform.Angles.Y, heading);
        if (MathF.Abs(behind - Look.LocalAngles.Y) > StillEnough) Look.LocalAngles = new(0, behind, 0);
    }

    private void Fall()
    {
        // Later passes leave by this flag, so the push is given once. Look is set straight here
        // because neither Turn nor the shudder runs again.
        hasFallen = true;
        (Look.LocalAngles, Look.LocalScale) = (Vector3.Zero, new(Size));
        if (battle != null) battle.Fell(Transform.Position, Size);
        if (Get<Body>() is not { } body) return;
        body.AddVelocity(new Vector3(0, ThrownUp, 0) - Transform.Forward * ThrownBack);
        body.Spin = Transform.Right * -Topple;
    }
}
