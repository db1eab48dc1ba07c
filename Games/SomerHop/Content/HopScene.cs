/*
 * Builds a level as a stream of scene objects from its number. The stops are laid end to end along
 * x, and the resulting list of seats and the x of the finish feed nearly everything after them:
 * coins, hopper, floor, bathers and scenery. HopperParts supplies the rules that the camera focus,
 * the look back after a win and the title read while the game runs. Build is an iterator, so
 * nothing exists until the caller enumerates it, and a second enumeration would build a second
 * set.
 */
namespace Quandrel.SomerHop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>A lake with furniture in it, somebody who turns in the air above it, and an ice cream van on the other shore.</summary>
internal static class HopScene
{
    /// <summary>The way leads along x, up to the right of the picture.</summary>
    public const float Heading = 58;

    private const float Pitch = 19, Distance = 16.2f, FieldOfView = 24.5f, Bend = -5, FloorDepth = 2, ShoreMargin = 6;

    /// <summary>Along the way before its end, where it is too shallow for bathers.</summary>
    private const float LastBather = 1.8f;

    /// <summary>So far the meadow before the winner may lie behind the keys: nothing tall stands on it, and the lake behind him is full.</summary>
    private const float BelowKeys = .12f;

    private static readonly Vector3 Aim = new(1.15f, 1.35f, .18f);

    /// <param name="number">The first level is 0.</param>
    public static IEnumerable<SceneObject> Build(int number)
    {
        // A number outside HopLevel.All throws here, but only once the caller starts to enumerate.
        var level = HopLevel.All[number];
        // The seed depends on the number alone, so a level draws the same random sequence at each
        // try: 7 for level 0, 38 for level 1.
        var (place, random) = (level.Place, new Random(number * 31 + 7));
        List<Furniture> latest = [];
        // The seat he starts on stands at x = 0 and isn't among the level's stops, so seats[i + 1]
        // belongs to Stops[i].
        List<SceneObject> seats = [Seat.Build(new(0), 0, random, latest)];
        float x = 0;
        // Each gap is added to x before the seat is built, so gaps of 2, 3 and 2.2 put seats at 2,
        // 5 and 7.2. All seats share random and latest, so changing their order or number changes
        // what the later ones get.
        foreach (var stop in level.Stops) seats.Add(Seat.Build(stop, x += stop.Gap, random, latest));
        // For the second level the gaps add up to 22.8, and a shore of 2 makes this 24.8. The
        // finish stands here, and HopperParts measures progress against it.
        float end = x + level.Shore;

        var coins = CoinTrail.Build(level, seats);
        var hopper = new HopperParts(level, coins, end);
        foreach (var part in hopper.Roots) yield return part;
        foreach (var seat in seats) yield return seat;
        foreach (var coin in coins) yield return coin;
        var finish = Finish.Build(new(end, 0, 0), place);
        yield return finish;

        var focus = new SceneObject("Focus", new Vector3(0, Stop.Low, 0))
        {
            new Following { Hopper = hopper.Rules }, new CurveOffset { m_curveValues = new(Bend, Bend) },
        };
        yield return focus;
        var shot = SceneCamera.Follow(focus.Transform, Pitch, Heading, Distance, FieldOfView, Aim);
        yield return SceneCamera.Build(shot);
        var air = place.Light();
        yield return new SceneObject("Air") { air, new ShadowsAround { Target = focus.Transform } };
        yield return Ambience.Of(SoundBook.Sea);
        yield return Floor(place, seats, end);
        var horizon = new SceneObject("Horizon") { new AroundCamera(), place.Far() };
        yield return horizon;
        var back = new LooksBack
        {
            Rules = hopper.Rules, Shot = shot.Require<VirtualCamera>(), Horizon = horizon.Transform, Air = air, Seats = seats,
            Shop = finish.Find("Shop")!,
        };
        yield return new SceneObject("Way Back") { back };
        // The company is asked for through a lambda, so it is looked up when the screen wants it
        // and not while the scene is being built.
        hopper.Rules._levelCompleteUI.Object.About(() => back.Company, below: BelowKeys);
        foreach (var thing in Shore(place, end)) yield return thing;
        yield return Fans.Build(place.Bathers, focus.Transform, end - LastBather);
        foreach (var piece in Adrift.Build(end, place.IsHot)) yield return piece;
        var bubbles = new Random(3);
        // The test for heat is part of the loop's condition, so a cool place gets no bubbles at
        // all.
        for (int i = 0; i < 7 && place.IsHot; i++)
            yield return new SceneObject("Bubble", Vector3.Zero, scale: 0)
            {
                Embers.Bubble.Airy(), new Bubbling { Random = bubbles, Around = focus.Transform },
            };

        yield return PrototypeScreens.Coins();
        yield return Display(level, hopper.Rules, hopper.Mark);
    }

    private static SceneObject Floor(Surroundings place, List<SceneObject> seats, float end)
    {
        // Foam is drawn around positions that are read once, here. A seat that drifts or dives
        // would leave its ring behind, so only still ones count.
        var still = seats.FindAll(static seat => seat.Require<Seat>().Stop.IsStill)
            .ConvertAll(static seat => (At: new Vector2(seat.Transform.LocalPosition.X, 0), Radius: seat.Require<Seat>().Reach * .92f));
        // The second coordinate is depth, z in the scene. The finish lies off the line of the
        // seats, which are all entered with 0. It also keeps the list from ever being empty.
        still.Add((new(end, Finish.Middle), Finish.Radius));
        var water = place.Floor();
        // Centre and reach span the whole way plus a margin at both ends: with an end of 24.8 they
        // are 12.4 and 18.4, which covers x from -6 to 30.8.
        water.ShoreCentre = new(end / 2, 0);
        water.ShoreReach = end / 2 + ShoreMargin;
        water.Shore = point =>
        {
            // The result is the distance to the nearest rim, from inside or outside. With a radius
            // of .6, a point 1 away from the middle gives .4, and the middle itself gives .6.
            float nearest = float.MaxValue;
            // a ring of foam, not a sheet
            foreach (var (at, radius) in still) nearest = MathF.Min(nearest, MathF.Abs(Vector2.Distance(point, at) - radius));
            return nearest;
        };
        // The box is centred half its depth below zero, so its top is at y = 0, and it reaches 40
        // beyond both start and end. Its layer matters: HopperFeel takes a touch of Ground for a
        // fall and of anything else for a landing.
        return new("Floor", Vector3.Zero, layer: Layers.Ground)
        {
            water, new BoxCollider { Size = new(end + 80, FloorDepth, 40), Centre = new(end / 2, -FloorDepth / 2, 0) },
        };
    }

    /// <summary>Far enough from the way to be in nobody's way.</summary>
    private static IEnumerable<SceneObject> Shore(Surroundings place, float end)
    {
        int number = 0;
        for (float x = 7; x < end + 26; x += 5)
        {
            var (look, size) = place.Near(number);
            // Product and remainder are taken from left to right, so the first four stand 6.5,
            // 9.2, 11.9 and 8.6 away. It stays between 6.5 and 12.5 however long the way is.
            float aside = 6.5f + number * 2.7f % 6;
            yield return new SceneObject(look.Mesh!.Name, new Vector3(x, -.1f, aside), new(0, number * 70, 0), size) { look };
            number++;
        }
    }

    /// <summary>The name of the level and what is new in it, until the first tap.</summary>
    private static SceneObject Display(HopLevel level, SomerHopPlayer hopper, LandingMark mark) => new("Display", Canvas.NewRect())
    {
        new Canvas { Band = CanvasBand.Labels, CatchesTouches = false },
        new SceneObject("Title", RectTransform.Fill())
        {
            new UntilDone { IsDone = () => hopper.CurrentJumpCount > 0 },
            Widgets.Text(RectTransform.At(Anchor.Top, 0, -190, 1000, 90), $"Level {PrototypeMainBehaviour.Instance.Level}",
                Theme.Floating(66, Theme.Way), "Level"),
            new SceneObject("Name", RectTransform.At(Anchor.Top, 0, -270, 1040, 150))
            {
                new Label(level.Name, Theme.Title(MathF.Min(116, 1900f / level.Name.Length), Theme.Treat)), new Appearing { Turn = 6 },
            },
        },
        HintLine.Until(() => hopper.CurrentJumpCount > 0, level.Hint.Length > 0 ? level.Hint : "Tap!", taps: true),
        SecondFlip.Build(level, hopper, mark),
    };
}
