namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.SomerHop.Content;

/// <summary>
/// Crosses any lake: looks for the next thing that carries, waits until it will be there, and taps as often and as late in the air as it takes.
/// </summary>
public static class Hopper
{
    private const float Edge = .22f, Dry = .1f, Patience = 9, Rested = 1.1f, Late = .25f, Above = 5;

    public static SomerHopPlayer Rules =>
        Scenes.Find<SomerHopPlayer>() ?? throw new PlayException($"Nobody hops here. On the screen: {Sight.Describe()}");

    /// <summary>Until the other shore, or until so many hops are done.</summary>
    /// <param name="isBold">Takes the seats that can be left out, too.</param>
    /// <returns>How many it took.</returns>
    public static async Task<int> Cross(Player player, int most = int.MaxValue, bool isBold = false)
    {
        var rules = Rules;
        int hops = 0;
        while (!rules.GameOver && hops < most)
        {
            await Hop(player, rules, isBold);
            hops++;
        }

        return hops;
    }

    /// <summary>Taps once more as soon as that leads to the floor, and still does when the finger is a little late.</summary>
    public static async Task Fall(Player player)
    {
        var rules = Rules;
        while (!rules.GameOver)
        {
            if (rules.CurrentJumpCount == 0 || rules.FindLanding(out var ahead) && IsFloor(ahead)
                && Physics.Raycast(ahead.Point + new Vector3(Late, Above, 0), -Vector3.UnitY, out var beyond) && IsFloor(beyond)) await Tap(player);
            await Wait.NextFrame(player.End);
        }

        static bool IsFloor(in CastHit hit) => hit.Object.Layer == Layers.Ground;
    }

    public static Task Tap(Player player) => player.Tap(Player.At(.5f, .55f));

    private static async Task Hop(Player player, SomerHopPlayer rules, bool isBold)
    {
        (int Taps, float Pause) way = default;
        await player.Until(() => rules.GameOver || rules.CurrentJumpCount == 0 && (way = FindWay(rules, isBold)).Taps > 0, "a way on", Patience);
        float first = Clock.Time;
        for (int i = 0; i < way.Taps && !rules.GameOver; i++)
        {
            await player.Until(() => Clock.Time > first + way.Pause * i - WorldClock.FrameSeconds / 2, "the moment for a tap");
            await Tap(player);
        }

        await player.Until(() => rules.GameOver || rules.CurrentJumpCount == 0, "a landing");
    }

    /// <summary>How many taps lead to the middle of the next seat, and how long to wait between them; none while it is elsewhere.</summary>
    private static (int Taps, float Pause) FindWay(SomerHopPlayer rules, bool isBold)
    {
        var body = rules._player.Position;
        float perUnit = SomerHopPlayer.JUMP_SECONDS / rules._jumpDistance;
        foreach (var (seat, reach) in Ahead(body.X, isBold))
        {
            float way = seat(0).X - body.X;
            if (way + reach < rules._jumpDistance + Edge) continue;
            for (int taps = 1; taps <= rules._jumpMaxCount; taps++)
            {
                float pause = taps == 1 ? 0 : Math.Clamp((way - rules._jumpDistance) / (taps - 1), 0, rules._jumpDistance * .92f) * perUnit;
                float last = pause * (taps - 1), air = last + SomerHopPlayer.JUMP_SECONDS, lands = body.X + rules._jumpDistance + last / perUnit;
                Vector3 aimed = seat(last), place = seat(air);
                bool carries = MathF.Min(place.Y, MathF.Min(aimed.Y, seat(air + Rested).Y)) > Dry;
                if (carries && MathF.Max(MathF.Abs(place.X - lands), MathF.Abs(aimed.X - lands)) < reach - Edge) return (taps, pause);
            }

            return default;
        }

        return default;
    }

    /// <summary>Where they will be in some seconds, and half of what carries; the shore is the last one.</summary>
    private static IEnumerable<(Func<float, Vector3> Place, float Reach)> Ahead(float x, bool isBold)
    {
        var seats = Scenes.FindAll<Seat>().Where(seat => seat.Transform.Position.X > x + .5f);
        // The bold look for a high seat first, as long as one is within two taps.
        seats = seats.Where(seat => isBold || !seat.Stop.IsAside)
            .OrderBy(seat => seat.Stop.IsAside && seat.Transform.Position.X - x is > 1.9f and < 3.6f ? 0 : seat.Transform.Position.X);
        foreach (var seat in seats) yield return (seat.PlaceIn, seat.Reach);
        var shore = Scenes.Find<Quandrel.SomerHop.SomerHopEndLevelTrigger>()!.Transform.Position;
        yield return (_ => shore, 1);
    }
}
