/*
 * Turns a LevelPlan into the object tree of one level. Of wraps Build in a template, and Build
 * gathers the weather, sea, shoals, buoys, cameras, spawners, dolphins and gulls under one root.
 * Plans give places as x and z around the middle of the level, and Place lifts them to y = 0.
 * ShoreFrom is the common measure of land: it thins out buoys and shoals and is handed to the
 * dolphins. The sea and the shoals each run through Shallows, which must yield the same spots in
 * the same order both times, so that shoals lie on light water.
 */
namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.WaypointGuide;

/// <summary>Builds levels from their plans.</summary>
public static class LevelBuilder
{
    private const float SeaAround = 14, HomeZone = 1.9f, NoSwimming = .5f, BuoyGap = 3.9f, BlockedShare = .4f;
    private const float OverviewDistance = 23, OverviewAhead = 1.5f, FocusDistance = 18.5f, FieldOfView = 29;

    /// <summary>Right behind the first row: in it they would hide faces, and further back they would be the first that enemies hit.</summary>
    private static readonly int[] CannonsBeside = [3, 4];

    /// <summary>The captain nearest to us, a rower on either side of him and one behind him.</summary>
    private static readonly int[] Crew = [1, 0, 5, 6];

    /// <summary>Seen from home: what grows there lies around the jetty (x, z).</summary>
    private static readonly Vector2[] Bay = [new(-1.7f, -4.1f), new(1.9f, -5), new(-1.2f, -6.9f)];

    /// <summary>At home they circle behind the house, and not before the faces of all who stand there.</summary>
    private static readonly Vector3 GullsBehind = new(0, 0, 6);

    private static readonly int[] Sides = [-1, 1];

    /// <summary>
    /// Four parts of the house's island hop one after another, each starting a little later than
    /// the one before. Hops gives their keys, and its last key lies at 2, the length of this clip,
    /// so the two must change together.
    /// </summary>
    private static readonly Clip Ready = new Clip("Ready", 2)
        .Scale("House", Hops(0)).Scale("Flag", Hops(.25f)).Scale("Palm", Hops(.45f)).Scale("Bush", Hops(.6f));

    public static readonly Template Border = new(static () => new("Border") { new BoxCollider { Size = new(1, 4, 1) } });

    public static Template<LevelBehaviour> Of(LevelPlan plan) => new(() => Build(plan));

    private static SceneObject Build(LevelPlan plan)
    {
        var level = new SceneObject(plan.Name)
        {
            plan.Weather.Build(),
            new LevelBehaviour
            {
                LevelArea = new(-plan.Wide / 2, -plan.Deep / 2, plan.Wide, plan.Deep), CharacterDeliveryGoal = plan.Goal,
                SoftCurrencyReward = plan.Coins,
                ExperienceReward = plan.Experience,
            },
        };
        foreach (var part in BuildSea(plan)) level.Add(part);
        foreach (var shoal in Shoals(plan)) level.Add(shoal);
        // Islands may lie on the edge, as the palms at x = -10 do in a level 20 wide, so buoys on
        // land or close to it are left out.
        foreach (var buoy in BuildBuoys(plan))
            if (ShoreFrom(plan, new(buoy.Transform.LocalPosition.X, buoy.Transform.LocalPosition.Z)) > .6f) level.Add(buoy);
        // One camera serves twice: it is placed in the level here and handed to the spawn point as
        // its startup camera, so both must get the same instance.
        var overview = new VirtualCamera { FieldOfView = FieldOfView };
        level.Add(Shot("Overview", overview, BetweenFirstTwo(plan) + new Vector2(0, OverviewAhead), OverviewDistance));
        level.Add(new SceneObject("Start", Place(plan.Start))
        {
            new PlayerSpawnPoint { _raftPreset = new(plan.Pieces, CannonsBeside, Crew), _startupCamera = overview },
        });
        // Taken apart by position, in the order of the record's parameters. Cannons and crew are
        // both int arrays, so swapping them there would still compile and mix them up here.
        foreach (var (x, z, pieces, cannons, crew, speed, charge) in plan.Enemies)
            level.Add(new SceneObject("Enemy", new Vector3(x, 0, z))
            {
                new EnemySpawner { _raftPreset = new(pieces, cannons, crew), _raftSpeed = speed, _cannonChargeTime = charge },
            });
        foreach (var (type, x, z, radius, amount, seconds) in plan.Waters)
            level.Add(new SceneObject(type + " Waters", new Vector3(x, 0, z))
            {
                new ResourceSpawnerArea
                {
                    // The blocked radius grows with the water: a radius of 5 gives 2.
                    _resourceType = type, _spawnRadius = radius, _initialSpawnAmount = amount, _spawnIntervalInSeconds = seconds,
                    _spawnBlockRadius = radius * BlockedShare,
                },
            });
        level.Add(new SceneObject("Dolphins")
        {
            new Dolphins
            {
                // Asks for the focus at each call, since it may change after the level is built.
                Friend = static () => Stage.Current.Focus, Shore = point => ShoreFrom(plan, point),
            },
        });
        level.Add(Circling.Gull(Place(plan.Home) + GullsBehind, 4, 0));
        foreach (var (_, place) in plan.Islands) level.Add(Circling.Gull(Place(place), 3, place.X));
        return level;
    }

    private static IEnumerable<SceneObject> BuildSea(LevelPlan plan)
    {
        var (shallow, middle, deep, _) = plan.Weather;
        // Reaches 14 beyond half the longer side, so the sea goes on past the buoys: a level of 18
        // by 34 gets 17 + 14 = 31.
        var sea = new OpenSea(default, MathF.Max(plan.Wide, plan.Deep) / 2 + SeaAround) { Shallow = shallow, Middle = middle, Deep = deep }
            .Add(SeaIsland.Home, plan.Home);
        foreach (var (island, place) in plan.Islands) sea.Add(island, place);
        foreach (var (place, size) in plan.Rocks) sea.AddRock(place, size, place.X * 40);
        foreach (var (place, radius) in plan.Banks) sea.AddBank(place, radius);
        foreach (var (place, size) in Shallows(plan)) sea.AddBank(place, size);
        foreach (var thing in sea.Build())
        {
            // Home is known by its name alone, so nothing else in the sea may bear it. It is
            // fitted out before it is handed on, and so enters the level complete.
            if (thing.Name == SeaIsland.Home.Name) MakeHome(thing, plan.Home);
            yield return thing;
        }

        // The plan keeps home apart from its other islands, so it is appended here to get its box
        // as well.
        foreach (var (island, place) in plan.Islands.Append((SeaIsland.Home, plan.Home)))
            yield return new SceneObject("No Swimming", Place(place))
            {
                new NoSwimZone(), new BoxCollider { Size = Around(island, NoSwimming), IsTrigger = true, Meets = 0 },
            };
    }

    /// <summary>Light spots all over the sea: one sees how one gets on.</summary>
    private static IEnumerable<(Vector2 Place, float Size)> Shallows(LevelPlan plan)
    {
        // The spacing is only aimed at: 18 by 34 gives 3 columns and 6 rows, cut down to whole
        // numbers. A side shorter than 5.2 gives none, and the loop with its divisions never runs.
        const float apart = 5.2f, most = .9f;
        foreach (var place in Bay) yield return (plan.Home + place, most);
        int columns = (int)(plan.Wide / apart), rows = (int)(plan.Deep / apart);
        for (int i = 0; i < columns * rows; i++)
        {
            // Strays without chance, so each run gives the same spots. Within its cell a spot
            // keeps to .15 to .85 across and .2 to .8 along, and so inside the level. In a level
            // of 18 by 34, i = 1 strays .618 and lands near (.5, -13.8) with size .56.
            float stray = i * .618f % 1, x = (i % columns + .5f + (stray - .5f) * .7f) / columns - .5f;
            float z = (i / columns + .2f + stray * .6f) / rows - .5f;
            yield return (new(x * plan.Wide, z * plan.Deep), stray * most);
        }
    }

    /// <summary>Whoever sets out sees who lies in wait for him.</summary>
    private static Vector2 BetweenFirstTwo(LevelPlan plan)
    {
        // Without enemies there is nobody to look at, and MinBy would give null.
        if (plan.Enemies.Length == 0) return plan.Start;
        var foe = plan.Enemies.MinBy(enemy => Vector2.Distance(new(enemy.X, enemy.Z), plan.Start))!;
        // From a start at (-3, -10) and a foe at (-1.2, -2.6) this gives (-2.1, -6.3).
        return (plan.Start + new Vector2(foe.X, foe.Z)) / 2;
    }

    /// <summary>Rafts glide over them.</summary>
    private static IEnumerable<SceneObject> Shoals(LevelPlan plan)
    {
        const float roomy = 1.9f;
        int number = 0;
        // Counts before it asks for the shore, so a spot too near land still uses up its number,
        // and the other shoals keep theirs.
        foreach (var (place, _) in Shallows(plan))
            if (++number % 2 == 0 && ShoreFrom(plan, place) > roomy) yield return Shoal.Build(place, number / 2);
    }

    /// <summary>
    /// Home is always among the lands, so Min has something to compare even where a plan names no
    /// islands.
    /// </summary>
    private static float ShoreFrom(LevelPlan plan, Vector2 point) =>
        plan.Islands.Append((SeaIsland.Home, plan.Home)).Min(land => land.Item1.DistanceTo(land.Item2, point));

    /// <summary>The island itself reports whoever comes near.</summary>
    private static void MakeHome(SceneObject island, Vector2 place)
    {
        SceneObject shore = new("Shore", new Vector3(.2f, SeaIsland.Height, -1.2f)),
            marker = new("Marker", new Vector3(.25f, 2.4f, -2.9f), new(90, 0, 0)) 
        {
            Play.Arrow.Airy(Palette.Yellow), new Bobbing(),
        };
        var focus = new VirtualCamera { FieldOfView = FieldOfView };
        var target = new WaypointGuideTarget { _marker = marker.Transform };
        // Rests in Quiet; the trigger plays the hops once and leads back there.
        var moves = new Animator(new StateTable().Add("Quiet").AddTriggered("Ready", Ready, next: "Quiet"));
        island.Layer = SeaLayers.Shores;
        island.Add(new BoxCollider { Size = Around(SeaIsland.Home, HomeZone), IsTrigger = true, Meets = SeaLayers.OnlyRafts });
        island.Add(new HomeIsland { _jumpPoint = shore.Transform, _waypointGuideTarget = target, _focusCamera = focus, _animator = moves });
        island.Add(moves);
        island.Add(target);
        island.Add(new Welcoming { Shore = shore.Transform });
        island.Add(shore);
        island.Add(marker);
        // The shot becomes a child of the island, so its place counts from the island's middle and
        // not from the level's.
        island.Add(Shot("Focus", focus, new(0, -.8f), FocusDistance));
    }

    private static IEnumerable<SceneObject> BuildBuoys(LevelPlan plan)
    {
        float x = plan.Wide / 2, z = plan.Deep / 2;
        // Rounds to whole gaps and then stretches them to fit: 18 / 3.9 gives 5 gaps of 3.6. Both
        // counts are divided by below and must be at least 1.
        int across = (int)MathF.Round(plan.Wide / BuoyGap), along = (int)MathF.Round(plan.Deep / BuoyGap);
        for (int i = 0; i <= across; i++)
            foreach (int side in Sides) yield return Buoy(-x + i * plan.Wide / across, side * z, i + side);
        // Leaves out both ends, since the loop above has already set the corners.
        for (int i = 1; i < along; i++)
            foreach (int side in Sides) yield return Buoy(side * x, -z + i * plan.Deep / along, i);
    }

    /// <summary>
    /// Even numbers are red. The first number can be -1, whose remainder is -1 and not 0, so it
    /// counts as odd.
    /// </summary>
    private static SceneObject Buoy(float x, float z, int number) => new("Buoy", new Vector3(x, 0, z))
    {
        new SceneObject("Floating") { new Afloat { Liveliness = 2 }, Waves.Buoy.Drawn(number % 2 == 0 ? Palette.Red : Palette.Yellow) },
        new SceneObject("Foam", scale: .42f) { Waves.Ripple.Airy(Weather.Halo) },
    };

    /// <summary>Looks at a place the way the game does, from its parent.</summary>
    private static SceneObject Shot(string name, VirtualCamera camera, Vector2 at, float distance) =>
        new(name, Place(at) - BargeScene.Forward * distance, new(BargeScene.Pitch, 0, 0)) { camera };

    /// <summary>
    /// Reach is measured from the middle, so reach and margin are doubled to cover both sides.
    /// </summary>
    private static Vector3 Around(SeaIsland island, float margin)
    {
        var reach = island.Reach;
        return new(2 * (reach.X + margin), 4, 2 * (reach.Y + margin));
    }

    /// <summary>
    /// Keys are time and scale. From .25 a part rests until then, shrinks to .8 at .4, swells to
    /// 1.22 at .6 and is still again at 1.2. A start beyond 1.05 would put its keys past the last
    /// one at 2.
    /// </summary>
    private static (float, float)[] Hops(float from) =>
        [(0, 1), (from, 1), (from + .15f, .8f), (from + .35f, 1.22f), (from + .55f, .92f), (from + .75f, 1.1f), (from + .95f, 1), (2, 1)];

    private static Vector3 Place(Vector2 point) => new(point.X, 0, point.Y);
}
