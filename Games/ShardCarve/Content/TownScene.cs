/*
 * Puts the whole scene together: the eater with his axe and camera, the cake with its invisible
 * walls, the table, and at last the town. Build first makes the parts that several others hold,
 * such as the meal, the air, the camera and the icing, and hands the same instances to each. The
 * oven and the light exist before Town.Build runs, because the things baked there are added to the
 * one and turn the other.
 */
namespace Quandrel.ShardCarve.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>A birthday cake on a laid table, the town on it, and who has come to eat it.</summary>
internal static class TownScene
{
    /// <summary>The layer of those who walk: they stand in nobody's way for long.</summary>
    public const int People = 10;

    /// <summary>
    /// Several of these hang together. PlateHeight is where the lowest layer of Pastry.Island
    /// begins, and TableHeight is 1.2 lower, as deep as the plate's foot. ClothWide is 40 squares
    /// of 4.25 and Farther is 16; both are even, so a shifted cloth has the same colour on the same
    /// spot. An odd number of squares would swap the colours where cloths overlap.
    /// </summary>
    private const float Pitch = 42, Distance = 12.5f, Lens = 31, Largest = 6, PlateHeight = -5.6f, TableHeight = -6.8f, RimAt = Pastry.Radius - .1f,
        RimPost = .8f, FirstSteps = .6f, CornerDeep = 6, CornerWide = 16, ClothWide = 170, Farther = 68;

    /// <summary>On our side of the cake they are small: their cherries would look in at the foot of the picture.</summary>
    private const float NearRosette = .55f;

    /// <summary>More sprinkles on our side, where nothing tall stands.</summary>
    private const int Foreground = 9;

    /// <summary>
    /// Mouth is an offset on the player, the other places are not: Start is where he is put down,
    /// and FirstStep measures from it.
    /// </summary>
    private static readonly Vector3 Start = new(0, 0, -7.4f), Aim = new(0, .9f, 1), Mouth = new(0, 1, .42f), ZoomStep = new(0, 2, -2.2f);

    /// <summary>
    /// Also runs only as it is enumerated, so the objects come into being in this order, those of
    /// Town.Build last.
    /// </summary>
    public static IEnumerable<SceneObject> Build()
    {
        var look = OlderPlayer.Look(new CharacterPallette { Characters = [new(new(Carver), "Person")], RightHandItems = [new(AxeInHand)] });
        look.GetInChildren<GlancesBack>(includeInactive: true)!.Away = float.PositiveInfinity;      // he looks at what he chops
        var visuals = look.Require<CharacterVisuals>();
        var player = OlderPlayer.Build(Start, visuals);
        var mouth = new SceneObject("Mouth", Mouth);
        player.Add(mouth);
        // The shot is made from the player's transform, so he has to be built before it. Its
        // VirtualCamera is fetched once and shared: the meal gets it together with a zoom step,
        // and GrowingWorld reads its offset to scale the air.
        var shot = SceneCamera.Follow(player.Transform, Pitch, 0, Distance, Lens, Aim);
        var camera = shot.Require<VirtualCamera>();
        (camera.Damping, camera.FarClip) = (.12f, 400);      // he runs in the middle, or his axe would leave the picture
        // The walls around the rim and the cake's own floor are on other layers, so this mask
        // leaves them out.
        var axe = new Axe { Look = visuals, Cuts = Layers.Mask(Layers.Default, People) };
        player.Add(axe);
        // The one count of what he has eaten: the first hint and EaterFeel both hold this
        // instance.
        var meal = new CollectorManager
        {
            Player = player.Transform, CollectionPoint = mouth.Transform, _zoomOffset = ZoomStep, _followCharacterCamera = camera,
            _absorbEffect = Effects.Bite,
            _growEffect = Effects.Swell, _largestScale = Largest,
        };
        // GrowingWorld scales this mood and Daylight holds it too, so both have to get the same
        // one.
        var air = Noon();
        Particles chips = new() { Style = Effects.Chips };
        SoundSource voice = new(), blows = new();
        var jolt = new ImpulseSource { Strength = new(.03f, -.12f, 0), Seconds = .3f };
        yield return look;
        yield return player;
        yield return SceneCamera.Build(shot);
        yield return new SceneObject("Air") { air };
        yield return new SceneObject("Meal") { meal, new GrowingWorld { Player = player.Transform, Shot = camera, Air = air } };
        yield return new SceneObject("Feel")
        {
            voice, blows, jolt, new SceneObject("Chips") { chips },
            new EaterFeel
            {
                Meal = meal, Axe = axe, Look = visuals, Lips = mouth.Transform, Voice = voice, Blows = blows, Chips = chips, Jolt = jolt
            },
        };
        yield return OlderPlayer.Stick();
        yield return Ambience.Of(SoundBook.Meadow);
        // Asked anew through the lambda; the hint is over with the first bite, not with the first
        // blow.
        yield return HintLine.Until(() => meal.Swallowed > 0, "It's all cake. Chop it!");
        yield return FirstStep(player.Transform);
        // This one renderer is both shown on the cake and given to Daylight; another made for
        // either would leave the light holding icing that nobody sees.
        var icing = Pastry.Island.Airy();
        foreach (var thing in Cake(icing)) yield return thing;
        foreach (var thing in Table()) yield return thing;

        // 24 across in cells of .3 makes 80 cells a side. IgnorePicks has to be among the
        // obstacles, because the rim posts and corner blocks are on it; without it paths could
        // lead over the edge. The oven refreshes this ground at its first look, and again after
        // something was eaten or has risen.
        var ground = new WalkGround
        {
            Size = new(Pastry.Radius * 2), CellSize = .3f, ObstacleLayers = Layers.Mask(Layers.Default, Layers.IgnorePicks),
        };
        var oven = new Oven { Eater = player.Transform, Ground = ground };
        yield return new SceneObject("Town") { ground, oven, SeeEater(player.Transform) };
        // Made before the town, since the grand candle's bake function captures it and calls its
        // Turn when the candle is sliced.
        var light = new Daylight { Air = air, Icing = icing };
        yield return new SceneObject("Light") { light };
        foreach (var thing in Town.Build(oven, player.Transform, light)) yield return thing;
    }

    /// <summary>Whatever stands between him and us grows pale, whole or cut; crumbs hide nobody.</summary>
    private static ClearView SeeEater(Transform eater)
    {
        // All three are shares of his size and are asked for afresh, so they grow with him: at
        // size 2 only things taller than 1.4 count, and the point to keep in sight is 1.8 above
        // his feet. Things searches the scene each time, so that fresh slices and newly baked
        // houses are found as well.
        const float tall = .7f, middle = .9f, slack = .3f;
        return new()
        {
            Hero = () => eater.Position + new Vector3(0, middle * eater.LocalScale.X, 0), Slack = () => slack * eater.LocalScale.X,
            Things = () => Scenes.FindAll<SliceObject>().Select(static thing => thing.Object)
                .Where(thing => thing.TryGet<MeshRenderer>(out var look) && look.Bounds.Size.Y > tall * eater.LocalScale.X),
        };
    }

    private static SceneObject Carver()
    {
        var figure = Figure.Create(Outfit.Player, "Carver").Animated(CarverMoves.Arms);
        figure.Add(new Coat());
        figure.Add(new PlayersHat());
        figure.Add(new ContactShade { Radius = .5f });
        return figure;
    }

    /// <summary>
    /// Edge draws nothing and only marks a point. It stands beside the blade, not under it, so the
    /// blade's scale of 1.25 doesn't move it; whoever resizes the blade has to shift it by hand.
    /// </summary>
    private static SceneObject AxeInHand() => new("Axe")
    {
        new SceneObject("Blade", Vector3.Zero, scale: 1.25f) { CakeAxe.Mesh.Drawn() },
        new SceneObject("Edge", new Vector3(0, .76f, .3f)),
    };

    /// <summary>High white sun; light from below that the icing throws back.</summary>
    private static Mood Noon() => new()
    {
        Sun = new Vector3(1.04f, .94f, .80f) * .74f, SkyLight = new Vector3(.98f, .95f, 1.06f) * .56f,
        GroundLight = new Vector3(1.14f, .90f, .94f) * .54f,
        SunAside = 56, SunHeight = 54, SkyTop = 0x8FE3DC, SkyHorizon = 0xC9F4EA, SkyBottom = 0xFFF4DC, Horizon = .55f, FogFrom = 30, FogTo = 95,
        FogMost = .7f, Clouding = 0,
    };

    /// <summary>
    /// The hand goes once he is more than .6 from Start, in whatever direction. He is built exactly
    /// there, so the distance begins at 0.
    /// </summary>
    private static SceneObject FirstStep(Transform player) => new("First Step", Canvas.NewRect())
    {
        new Canvas { Band = CanvasBand.Labels, CatchesTouches = false },
        new SceneObject("Hand", RectTransform.At(Anchor.Bottom, Anchor.Centre, 330, 330, 190, 190))
        {
            new Image { Sprite = "Hand", Shadow = .35f }, new GuidingHand { Reach = 130 },
            new UntilDone { IsDone = () => Vector3.Distance(player.Position, Start) > FirstSteps },
        },
    };

    private static IEnumerable<SceneObject> Cake(MeshRenderer icing)
    {
        // 28 across, 2 beyond the rim on each side. The box is 2 high with its middle at -1, which
        // puts its upper face at 0, level with the icing.
        const float wide = Pastry.Radius * 2 + 4;
        yield return new SceneObject("Cake", layer: Layers.Ground) { icing, new BoxCollider { Size = new(wide, 2, wide), Centre = new(0, -1, 0) } };
        // The way round at 11.9 is about 74.8, which gives 93 posts some .8 apart. Each has a
        // radius of .8, so neighbours overlap and leave no gap. They reach in to 11.1 from the
        // middle, and from -4 up to 20.
        const int posts = (int)(RimAt * MathF.Tau / RimPost), rosettes = 44;
        for (int i = 0; i < posts; i++)
        {
            var (x, z) = MathF.SinCos(i * MathF.Tau / posts);
            yield return new SceneObject("Rim", new Vector3(x, 0, z) * RimAt, layer: Layers.IgnorePicks)
            {
                new CapsuleCollider { Radius = RimPost, Height = 24, Centre = new(0, 8, 0) },
            };
        }

        // The ground is square: nobody is to flee into its corners, over the table.
        for (int i = 0; i < 4; i++)
        {
            // The directions are 45, 135, 225 and 315 degrees, and the turn below is the same
            // angle, so each block faces the middle. It lies from 11.9 to 17.9 out, past the
            // corner of a square 24 across, which is about 17 away.
            var (x, z) = MathF.SinCos((i * 2 + 1) * MathF.PI / 4);
            yield return new SceneObject("Corner", new Vector3(x, 0, z) * (RimAt + CornerDeep / 2), new(0, i * 90 + 45, 0), layer: Layers.IgnorePicks)
            {
                new BoxCollider { Size = new(CornerWide, 24, CornerDeep), Centre = new(0, 8, 0) },
            };
        }

        for (int i = 0; i < rosettes; i++)
        {
            // Cosine gives z, so positive z is the far half, which gets the full rosettes; the
            // near half gets the small ones.
            var (x, z) = MathF.SinCos(i * MathF.Tau / rosettes);
            yield return new SceneObject("Rosette", new Vector3(x, 0, z) * (Pastry.Radius - .55f), new(0, i * 40, 0),
                z > 0 ? 1.05f : NearRosette) { Pastry.Rosette.Drawn() };
        }

        yield return new SceneObject("Streets") { Pastry.Streets.Airy() };
        for (int i = 0; i < 13; i++)
        {
            // Turning by the same angle each time while the reach grows from 2.4 to about 10.3
            // winds them outwards in a spiral, spread over the cake without a random number.
            var (x, z) = MathF.SinCos(i * Kit.Golden);
            yield return new SceneObject("Sprinkles", new Vector3(x, .004f * i, z) * (2.4f + i * .66f), new(0, i * 70, 0),
                1.1f) { Pastry.Sprinkles.Airy() };
        }

        for (int i = 0; i < Foreground; i++)
        {
            // The angle runs from .66 to 1.34 of a half turn, about 119 to 241 degrees, where the
            // cosine is negative: our side. Dividing by Foreground - 1 puts the last one exactly
            // on the end, so Foreground must be at least 2. The reach alternates between 8 and
            // 10.4.
            var (x, z) = MathF.SinCos(MathF.PI * (.66f + .68f * i / (Foreground - 1)));
            yield return new SceneObject("Sprinkles", new Vector3(x, .0006f * (i + 13), z) * (8 + i % 2 * 2.4f),
                new(0, i * 110, 0),
                1.1f) { Pastry.Sprinkles.Airy() };
        }
    }

    /// <summary>What else there is for tea; it shows how small the town is. No cake: he could not have it.</summary>
    private static IEnumerable<SceneObject> Table()
    {
        yield return new SceneObject("Plate", new Vector3(0, PlateHeight, 0)) { Pastry.Plate.Airy() };
        // Whoever has grown sees far. Where cloths lie on each other, their squares do so, too.
        foreach (var (x, z) in ((float, float)[])[(0, 0), (-ClothWide, Farther), (0, Farther), (ClothWide, Farther)])
            yield return new SceneObject("Tablecloth", new Vector3(x, TableHeight, z)) { Pastry.Tablecloth.Airy() };
        (MeshRecipe Thing, float X, float Z, float Turn, float Size, Rgba? Colour)[] tea =
        [
            (Crockery.Teapot, -23, 38, 40, 9, Palette.Blue), (Crockery.Cup, 19, 33, -30, 10, null), (Crockery.Cup, 30, 10, 20, 10, Palette.Mint),
            (Crockery.JamJar, -31, -12, 0, 8, null), (Crockery.MilkCarton, 36, 30, -25, 9, null), (Crockery.JamJar, -13, 47, 0, 11, null),
            (Crockery.Cup, 1, 58, 200, 12, null), (Crockery.Cup, -32, 10, 15, 10, Palette.Pink),
            (Confectionery.Balloons, -30, 76, 0, 7.5f, null), (Confectionery.Balloons, 36, 84, 130, 7.5f, null),
            (Confectionery.Balloons, 4, 108, 60, 7, null),
            (Treasure.PresentBox, 22, 68, 24, 18, Palette.Red), (Treasure.PresentBox, -13, 84, -18, 24, Palette.Violet),
            (Treasure.PresentBox, -50, 72, 12, 22, Palette.Blue), (Treasure.PresentBox, 58, 76, -32, 24, Palette.Mint),
        ];
        // Size is the scale of the whole object, and everything stands at the height of the cloth,
        // not of the plate.
        foreach (var (thing, x, z, turn, size, colour) in tea)
        {
            var laid = new SceneObject(thing.Name, new Vector3(x, TableHeight, z), new(0, turn, 0),
                size) { thing.Airy(colour), new ContactShade { Radius = .62f } };
            // The lid is a child of the box and so takes on its place, turn and size: .44 here is
            // about 7.9 above the cloth for a box of size 18. It gets the same colour as its box.
            if (thing == Treasure.PresentBox) laid.Add(new SceneObject("Lid", new Vector3(0, .44f, 0)) { Treasure.PresentLid.Airy(colour) });
            yield return laid;
        }
    }
}
