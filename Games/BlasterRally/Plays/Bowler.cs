namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.BlasterRally.Content;
using Quandrel.Runtime;

/// <summary>Ways to run down a lane, to be compared with each other: each says where to go now.</summary>
public static class Bowler
{
    private const float Longest = 120, Glance = .4f, Near = .3f;

    /// <summary>Holds the stick up, whatever happens.</summary>
    public static Vector3 PushOn(Coach coach) => coach.Racer.Transform.Position + Lanes.Length * Vector3.UnitZ;

    /// <summary>Does the same until he has nothing to fire, and then goes where he is told.</summary>
    public static Vector3 GoBack(Coach coach) =>
        coach.Racer.Bullets.Count == 0 && coach.Advice.Length > 0 && coach.Goal is { } goal ? goal : PushOn(coach);

    /// <summary>Runs one race to its end, in a world of its own.</summary>
    /// <returns>Whether he has cleared his lane first.</returns>
    public static bool Wins(Func<Coach, Vector3> choose, int seed)
    {
        using var world = new World { Random = new(seed) };
        GameView.Resize(540, 960);
        Content.RegisterAll(typeof(BlasterRallyContent).Assembly);
        Scenes.Load(BlasterRallyContent.SCENE).Forget();
        world.Step(5);
        var (coach, feel) = (Scenes.Find<Coach>()!, Scenes.Find<AlleyFeel>()!);
        var racer = coach.Racer.Transform;
        float start = Clock.Time, looked = float.MinValue;
        Vector3 goal = default;
        while (!feel.End.ActiveSelf && Clock.Time - start < Longest)
        {
            if (Clock.Time - looked > Glance) (goal, looked) = (choose(coach), Clock.Time);
            var way = (goal - racer.Position) with { Y = 0 };
            Player.Steer(way.Length() < Near ? default : way);
            world.Step();
        }

        Player.Steer(default);
        return feel.Counts[Lanes.Own].Text == "0";
    }
}
