namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// A tower that falls sweeps away whoever brought it down: sand bursts over all who stand before the gate, snow rolls down the lane as a ball. So the
/// fight begins anew in the open, in place of ending as a heap at the gate.
/// </summary>
internal sealed class Aftershock : Component
{
    private const float Reach = 4.6f, BreathSeconds = .5f, Blast = 5.6f, SurgeSize = 3.6f, SurgeSeconds = .6f;

    public required SquadDropEngine Engine { get; init; }
    public required SquadDropUnit Castle { get; init; }
    public required Season Season { get; init; }

    public void Strike()
    {
        if (!Castle.PlayerTeam && Castle.Get<Crumbling>() is { IsOpen: true }) return;      // who has come so far has won: no more of it
        if (Scenes.Find<BattleFeel>() is { } battle) battle.HoldBreath(BreathSeconds);
        var gate = Castle.Transform.Position;
        if (Season.IsWinter)
        {
            Scenes.Active.Add(Snowball.Build(Engine, gate, Castle.PlayerTeam));
            return;
        }

        Scenes.Active.Add(new SceneObject("Surge", gate with { Y = 0 }, scale: .6f)
        {
            Sandpit.Surge.Drawn(Season.Soil), new Bursting { To = SurgeSize, Seconds = SurgeSeconds },
        });
        foreach (var unit in Engine.Units)
        {
            if (unit.Get<TroopFeel>() is not { } feel) continue;
            var way = unit.Transform.Position - gate;
            if (way.Length() < Reach) feel.Throw(Vector3.Normalize(way with { Y = 0 }) * Blast);
        }
    }
}

/// <summary>
/// Rolls out of a gate, larger with every turn, and bowls over all of the other side until it has run out or meets something that stands.
/// </summary>
internal sealed class Snowball : Component
{
    private const float Speed = 5.2f, Farthest = 8.5f, Smallest = .45f, Largest = 1.05f, Bowl = 6, Aside = 2.2f;

    private readonly HashSet<SquadDropUnit> bowled = [];
    private float rolled;

    public required SquadDropEngine Engine { get; init; }
    public required Transform Ball { get; init; }
    public required bool IsOwn { get; init; }

    private Vector3 Way => new(0, 0, IsOwn ? 1 : -1);

    private float Radius => float.Lerp(Smallest, Largest, rolled / Farthest);

    public static SceneObject Build(SquadDropEngine engine, Vector3 gate, bool isOwn)
    {
        var ball = new SceneObject("Ball", scale: Smallest) { FrozenRiver.Ball.Drawn() };
        return new("Snowball", gate)
        {
            new Snowball { Engine = engine, Ball = ball.Transform, IsOwn = isOwn }, new ContactShade { Radius = Largest }, ball,
        };
    }

    protected override void OnUpdate()
    {
        float step = Speed * Clock.Delta;
        rolled += step;
        Transform.Position += Way * step;
        (Ball.LocalPosition, Ball.LocalScale) = (new(0, Radius, 0), new(Radius));
        Ball.LocalAngles = new(Way.Z * float.RadiansToDegrees(rolled / Largest), 0, 0);
        foreach (var unit in Engine.Units)
        {
            if (unit.PlayerTeam == IsOwn || bowled.Contains(unit)) continue;
            var off = unit.Transform.Position - Transform.Position;
            if ((off with { Y = 0 }).Length() > Radius + unit._width) continue;
            if (unit.IsRooted)
            {
                Burst();
                return;
            }

            bowled.Add(unit);
            unit.Get<TroopFeel>()?.Throw(Way * Bowl + new Vector3(off.X < 0 ? -Aside : Aside, 0, 0));
        }

        if (rolled > Farthest) Burst();
    }

    private void Burst()
    {
        if (Scenes.Find<BattleFeel>() is { } battle) battle.Crumbled(Transform.Position, Radius);
        Object.Destroy();
    }
}
