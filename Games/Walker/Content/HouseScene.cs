/*
 * Yields the whole scene piece by piece: the hips, the cameras that follow them, the walker,
 * light, camera zones, the house, the things on the way, and last the screen with its hints. The
 * hips come first because shots, shadows and walker all hang on them, and the walker must exist
 * before the sole mark, the feel and the hints that read him. Hall and kitchen shots are switched
 * by zones; the end shot goes to the walker and the feast shot to SneakFeel. House holds only
 * scenery beside the way, while Way holds what reacts to a foot. Distances along z are shared
 * constants, so cake, zones and hints move together.
 */
namespace Quandrel.Walker;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>A long way through a dark house, along z: the hall with its dogs, and the kitchen, where the light is on.</summary>
public static class HouseScene
{
    /// <summary>
    /// Wall and LampsAt are places along x; Back, Cake, Kitchen and FirstTail along z. FirstTail
    /// sets both the first dog and the end of the second hint. LongStep is how far apart the feet
    /// must stand to count as a long step.
    /// </summary>
    private const float Wall = -2.35f, Back = -3.5f, Cake = 21.4f, Kitchen = 14.5f, Heading = 225, Pitch = 33, Distance = 15.6f, FieldOfView = 28,
        FirstTail = 4.5f, LongStep = .7f, WallHigh = 1.6f, LampsAt = -1.5f, LampSize = 1.1f;

    /// <summary>They show the rhythm as far as the first tail, over which it leads; then he finds his own.</summary>
    private const int Markers = 4;

    /// <summary>Before the cake, so that all are seen together.</summary>
    private static readonly Vector3 Guests = new(.92f, 0, 23.25f);

    /// <summary>
    /// Used for the sleeping cat and for the train that is built around her place. The picture's
    /// resting place for her in Sleepers is a number of its own, so it has to be moved by hand.
    /// </summary>
    private static readonly Vector3 Cat = new(2.75f, 0, 9.6f);

    /// <summary>
    /// Where somebody lies, and at the end of the way those who wait for the cake. Behind a large dog the picture rests a little farther ahead, or it
    /// would show half of his face.
    /// </summary>
    private static readonly Vector3[] Sleepers =
        [new(2.5f, 0, 5.85f), new(2.75f, 0, 9.9f), new(2.5f, 0, 13.85f), new(2.8f, 0, 17.7f), new(2.7f, 0, 20.8f), Guests];

    /// <summary>From the hips to the middle of the picture: he has its upper half, and those whom he must not wake the lower one.</summary>
    private static readonly Vector3 Aim = new(1, -.13f, 1);

    /// <summary>
    /// The first pair clothes the first two stretches of wall and the one at the back, the second
    /// pair the last stretch.
    /// </summary>
    private static readonly Rgba Panels = 0x6C74D0, Paper = 0x7C88E0, KitchenPanels = 0x5FA6C4, KitchenPaper = 0x86C4D6;

    public static IEnumerable<SceneObject> Build()
    {
        // Made here and not by the walker, since the cameras need something to follow before he is
        // built.
        var hips = new SceneObject("Hips", new Vector3(0, .93f, 0));
        yield return hips;
        // The kitchen looks from almost the same side, 221 degrees instead of 225, so passing from
        // one zone to the other is a small swing and no cut.
        SceneObject hall = Shot(hips.Transform, Heading, Pitch, Distance, Aim), kitchen = Shot(hips.Transform, Heading - 4, Pitch - 1, Distance, Aim);
        // Nearer and flatter than on the way: 11.7 instead of 15.6 away, and pitched 21 instead of
        // 33.
        var end = Shot(hips.Transform, Heading - 8, Pitch - 12, Distance * .75f, new(.92f, -.23f, .2f));
        var feast = Shot(hips.Transform, Heading - 8, Pitch - 8, Distance * .75f, new(-.4f, -.06f, .3f));
        // No zone leads to these two. They start at -1 and wait for those who hold them, the
        // walker and SneakFeel.
        end.Require<VirtualCamera>().Priority = feast.Require<VirtualCamera>().Priority = -1;
        // Only the shots used on the way look out for sleepers, and both share one list, so the
        // change of zone does not change where the picture rests.
        foreach (var shot in (SceneObject[])[hall, kitchen])
            shot.Add(new ShowsSleeper { Walker = hips.Transform, Shot = shot.Require<VirtualCamera>(), Sleepers = Sleepers });
        yield return SceneCamera.Build(end, feast, kitchen, hall);
        // Captured by the print factory below and raised before use: the first print is number 1,
        // the second 2, and so left and right alternate for as long as prints are asked for.
        int markers = 0;
        yield return Sneaker.Build(new(() => Print(++markers)), Markers, end.Require<VirtualCamera>(), hips.Transform, out var walker);
        yield return new SceneObject("Night") { Light(), new ShadowsAround { Target = hips.Transform } };
        yield return Ambience.Of(SoundBook.Night);
        // The zones meet exactly at the kitchen's start, with no gap in which no shot would be
        // named. The second one goes on 4 beyond the cake.
        yield return Zone("Hall", -2, Kitchen, hall);
        yield return Zone("Kitchen", Kitchen, Cake + 4, kitchen);
        foreach (var thing in House()) yield return thing;
        foreach (var thing in Way()) yield return thing;

        // Empty on purpose: SneakFeel receives both labels and has the words to put in.
        Label word = new("", Theme.Title(180, Theme.Video)), near = new("", Theme.Floating(60, Theme.Video));
        // Starts hidden, like the other panel. SneakFeel holds both, and they are hung into the
        // screen at the end.
        var lost = new SceneObject("Lost", RectTransform.Fill(), active: false)
        {
            new AsksAgain { Pause = .5f }, new SceneObject("Lost Text", RectTransform.At(Anchor.Centre, 0, 560, 960, 190)) { word },
            new SceneObject("Near", RectTransform.At(Anchor.Centre, 0, 430, 960, 80)) { near },
        };
        var done = new SceneObject("Done", RectTransform.Fill(), active: false)
        {
            new AsksAgain { Pause = .8f }, Widgets.Text(RectTransform.At(Anchor.Centre, 0, 690, 960, 190), "Yummy!",
                Theme.Title(180, Theme.Treat), "Done Text"),
        };
        // The renderer is kept in a variable because the mark must both contain it and be able to
        // change it.
        var print = Midnight.Print.Airy();
        print.Pass = DrawPass.Signal;
        yield return new SceneObject("Sole Mark") { print, new SoleMark { Walker = walker, Print = print } };
        // One source, as a component of the object and as what SneakFeel plays through.
        var source = new SoundSource();
        yield return new SceneObject("Feel")
        {
            source, new SneakFeel
            {
                Walker = walker, Source = source, Lost = lost, Word = word, Near = near, Done = done, CakeAt = Cake,
                Feast = feast.Require<VirtualCamera>(),
            },
        };
        // Once true it stays true, as the hint below only ever adds to it. So one long step
        // silences that hint for good, even if short ones follow.
        bool takesLongSteps = false;
        // The first hint lasts until the hips pass .9, and the second takes over from there to the
        // first tail at 4.5. An empty text means that there is nothing to say. The canvas catches
        // no touches, as the whole screen is for stepping.
        yield return new SceneObject("Screen", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Labels, CatchesTouches = false },
            HintLine.Until(() => walker._hips.Position.Z > .9f, "To the cake: hold to step!", taps: true),
            HintLine.While(() => (takesLongSteps |= IsLongStep(walker)) || walker._hips.Position.Z is < .9f or > FirstTail ? ""
                : "Hold longer: a longer step!"), lost, done,
        };
    }

    /// <summary>Whoever has taken one need not be told.</summary>
    private static bool IsLongStep(WalkerCharacter walker) =>
        !walker.IsSwinging && MathF.Abs(walker._leftFoot.Position.Z - walker._rightFoot.Position.Z) > LongStep;

    /// <summary>
    /// Heading and pitch change places on the way to Follow. Both are plain numbers, so a mix-up
    /// would compile and only show in the picture.
    /// </summary>
    private static SceneObject Shot(Transform hips, float heading, float pitch, float distance, Vector3 aim) =>
        SceneCamera.Follow(hips, pitch, heading, distance, FieldOfView, aim);

    /// <summary>
    /// The object stands at the near end and the box is moved on by half its length. The hall, from
    /// -2 to 14.5, gets a box 16.5 long with its centre 8.25 ahead, at z 6.25. It names a camera
    /// and no reaction.
    /// </summary>
    private static SceneObject Zone(string name, float from, float to, SceneObject shot) => new(name, new Vector3(0, 0, from))
    {
        new StepableItem { _zoneCamera = shot.Require<VirtualCamera>() },
        new BoxCollider { IsTrigger = true, Size = new(4, 1, to - from), Centre = new(0, .5f, (to - from) / 2) },
    };

    /// <summary>
    /// Each light is a tint times its strength, so brightness can be changed without shifting the
    /// colour. The shadows' reach is short, which is why the night also carries ShadowsAround with
    /// the hips as its target. Fog begins at 60, far beyond the 15.6 of the camera.
    /// </summary>
    private static Mood Light() => new()
    {
        Sun = new Vector3(.90f, .93f, 1.10f) * .70f, SkyLight = new Vector3(.66f, .70f, 1.12f) * .46f,
        GroundLight = new Vector3(.86f, .66f, 1.0f) * .44f, SunAside = 56, SunHeight = 52,
        ShadowReach = 6, Clouding = 0, SkyTop = 0x2B2F7A, SkyHorizon = 0x4A4FA8, SkyBottom = 0x2B2F7A, FogFrom = 60, FogTo = 100,
    };

    /// <summary>Left and right in turn, one step apart.</summary>
    private static SceneObject Print(int number)
    {
        // Odd numbers go to +x, even ones to -x. The same sign scales x below, which mirrors the
        // print into the other foot.
        int side = number % 2 == 1 ? 1 : -1;
        // Lifted .018 above the boards, and so above the moonlight at .008 too; at the same height
        // the surfaces would flicker through each other.
        var look = new SceneObject("Look", new Transform
        {
            LocalPosition = new(side * Sneaker.Wide, .018f, 0), LocalScale = new Vector3(side, 1, 1) * 1.2f,
        }) { Midnight.Print.Airy(0xDDE8FF) };
        // The outer object is free to be moved along the way, while the inner one keeps the offset
        // to its side.
        return new("Print") { look };
    }

    /// <summary>
    /// In order along z. Things at plus or minus Sneaker.Wide lie in the line of one foot, peels
    /// near the middle, and the two sleepers' tails bar the whole width, so those have to be
    /// stepped over.
    /// </summary>
    private static IEnumerable<SceneObject> Way()
    {
        yield return HouseItems.Duck(Sneaker.Wide, 2.45f);
        yield return HouseItems.Sleeper(FirstTail, HouseItems.Brown, 0xE0609F);
        yield return HouseItems.Sweet(-Sneaker.Wide, 6.6f, Sweets.Chocolate, 1.8f);
        yield return HouseItems.Brick(Sneaker.Wide, 7.6f, Palette.Red);
        yield return HouseItems.Peel(-.05f, 9);
        yield return HouseItems.Duck(-Sneaker.Wide, 10.5f);
        yield return HouseItems.Brick(Sneaker.Wide, 11.4f, Palette.Leaf);
        yield return HouseItems.Sleeper(13, HouseItems.Grey, 0x58B6D8);
        yield return HouseItems.Sweet(Sneaker.Wide, 14.5f, Sweets.Bonbon, 1.6f);
        yield return HouseItems.Peel(.05f, 16);
        yield return HouseItems.Peel(0, 17.3f);
        yield return HouseItems.Brick(-Sneaker.Wide, 18.4f, Palette.Blue);
        yield return HouseItems.Duck(Sneaker.Wide, 19.4f);
    }

    private static IEnumerable<SceneObject> House()
    {
        // Only a collider, nothing to see. It is 1 thick and sunk by half, so its top lies at y 0,
        // level with the boards, and it reaches from z -20 to 40.
        yield return new SceneObject("Floor", new Vector3(0, -.5f, 10), layer: Layers.Ground) { new BoxCollider { Size = new(20, 1, 60) } };
        // Three stretches, each 12 long, so the step of 12 joins them without a gap: the boards
        // are centred at 1.6, 13.6 and 25.6.
        for (int i = 0; i < 3; i++)
        {
            bool isKitchen = i == 2;
            yield return Put(Midnight.Boards.Drawn(), new(2.6f, 0, 1.6f + i * 12));
            yield return WallOf(isKitchen ? KitchenPanels : Panels, isKitchen ? KitchenPaper : Paper, new(Wall, 0, 2.5f + i * 12), 270);
        }

        yield return WallOf(Panels, Paper, new(2.7f, 0, Back), 180);
        foreach (float z in (float[])[-.05f, 7.6f, 19])
        {
            yield return Put(Midnight.Window.Drawn(), new(Wall + .18f, .66f, z), 270);
            // Four patches in two columns and two rows. The whole-number division gives 0, 0, 1, 1
            // and the remainder 0, 1, 0, 1, so they lie at x -.5 or .5 and at -.4 or .48 from the
            // window's z. The spacing is a little more than their scale, which leaves a dark cross
            // for the bars.
            for (int pane = 0; pane < 4; pane++)
                yield return new SceneObject("Moonlight", new Transform
                {
                    LocalPosition = new(-.5f + pane / 2, .008f, z - .4f + pane % 2 * .88f), LocalScale = new(.92f, 1, .80f),
                }) { Play.Tile.Airy(new Rgba(0xD6, 0xE4, 0xFF, 0x66)) };
        }

        yield return Put(Rooms.Fireplace.Drawn(), new(Wall + .5f, 0, 3.6f), 270, 1.2f);
        yield return Glow(new(Wall + 1.5f, 0, 3.6f), 1.5f);
        yield return Put(Art.Home.Bookshelf.Drawn(), new(Wall + .5f, 0, 10.6f), 270);
        yield return Put(Rooms.Armchair.Drawn(), new(Wall + .9f, 0, 12.6f), 270);
        yield return Put(Rooms.Fridge.Drawn(), new(Wall + .65f, 0, 15.4f), 270);
        yield return Put(Rooms.Stove.Drawn(), new(Wall + .65f, 0, 16.9f), 270);
        yield return Put(Rooms.Sink.Drawn(), new(Wall + .65f, 0, 21.2f), 270);
        // Looks like the bricks on the way but is only scenery: without a trigger or a
        // StepableItem nobody can hurt himself on it. The turn comes from x, so 1.2 gives 72
        // degrees.
        foreach (var (x, z, colour) in ((float, float, Rgba)[])[(1.2f, 2.2f, Palette.Blue), (1.5f, 2.5f, Palette.Leaf), (-1.2f, 6.2f, Palette.Red),
            (.9f, 11.9f, Palette.Yellow), (1.4f, 17.6f, Palette.Pink)])
            yield return Put(Midnight.Brick.Drawn(colour), new(x, 0, z), x * 60, 1.15f);
        foreach (var (toy, x, z, turn, size) in ((MeshRecipe, float, float, float, float)[])[(Nursery.Train, 3, 1.2f, 200, 1.1f),
            (Nursery.Teddy, 2.6f, 2.9f, 225, 1.2f), (Nursery.Teddy, 3.6f, 22.95f, 225, 1.05f), (Nursery.Drum, -1.6f, 6.6f, 0, 1),
            (Nursery.ToyChest, -1.6f, 8.9f, 250, 1), (Nursery.Blocks, -1.6f, 14, 250, .9f), (Nursery.RockingHorse, -1.6f, 18.6f, 250, .9f)])
            yield return Put(toy.Drawn(), new(x, 0, z), turn, size);
        // Each lantern brings its own glow at the same place, so the two must be moved together.
        foreach (float z in (float[])[1.6f, 5.4f, 11.6f, 19.9f, 23.6f])
        {
            yield return Put(LanternLake.Lantern.Drawn(), new(LampsAt, 0, z), 225, LampSize);
            yield return Glow(new(LampsAt, 0, z), 1.7f);
        }

        // Their places answer to entries in Sleepers, a little farther on: 17.2 to 17.7, 20.6 to
        // 20.8. Whoever moves a pet must move its entry, or the picture rests beside it.
        foreach (var (kind, rug, x, z) in ((PetKind, Rgba, float, float)[])[(Pets.Cat, 0xF2B84B, Cat.X, Cat.Z), (Pets.Bunny, 0x5CC9A7, 2.8f, 17.2f),
            (Pets.Fox, 0x8E7BE0, 2.7f, 20.6f)])
        {
            var sleeper = Pet.Create(kind);
            (sleeper.Transform.LocalPosition, sleeper.Transform.LocalAngles) = (new(x, .03f, z), new(0, 52, 0));
            sleeper.Transform.LocalScale = new(kind == Pets.Bunny ? 2.3f : 2.5f);        // with its ears it is as tall
            sleeper.Add(new ClipPlayer(PetClips.Sleep) { PlaysAtOnce = true });
            yield return sleeper;
            yield return Put(Diner.Carpet.Drawn(rug), new(x, 0, z), 0, .84f);
        }

        yield return NightTrain.Build(Cat);
        yield return Put(Midnight.Slippers.Drawn(), new(3.75f, 0, 12), 40, 1.5f);
        yield return Put(Diner.Carpet.Drawn(0xE0609F), Guests, 0, .74f);
        // Unlike the sleepers they get an Animator with all the pets' moves, so they can be more
        // than asleep. Their offsets count from Guests, which also places their rug and the last
        // resting place of the picture.
        foreach (var (kind, off, turn) in ((PetKind, Vector3, float)[])
            [(Pets.Cat, new(-.45f, .03f, .45f), 58), (Pets.Bunny, new(.45f, .03f, -.4f), 16)])
        {
            var guest = Pet.Create(kind);
            (guest.Transform.LocalPosition, guest.Transform.LocalAngles, guest.Transform.LocalScale) = (Guests + off, new(0, turn, 0), new(1.25f));
            guest.Add(new Animator(PetClips.Moves));
            yield return guest;
        }

        // Stands .75 beyond the z that SneakFeel knows as the cake's, so he has arrived before he
        // walks into it.
        yield return Put(Rooms.Cake.Drawn(), new(-.75f, 0, Cake + .75f), Heading, 1.7f);
        yield return Glow(new(-.75f, 0, Cake + .75f), 2.2f);
    }

    /// <summary>Warm light on the floor.</summary>
    private static SceneObject Glow(Vector3 place, float radius) =>
        new("Glow", place) { new ContactShade { Radius = radius, Colour = new(0xFF, 0xD8, 0x70, 0xB0) } };

    /// <summary>So high that no night is seen over it.</summary>
    private static SceneObject WallOf(Rgba panels, Rgba paper, Vector3 place, float turn)
    {
        // Stretched in height alone; a change in length would open gaps between the stretches or
        // make them overlap.
        var wall = Put(Art.Home.Wall(12).Drawn(panels, paper), place, turn);
        wall.Transform.LocalScale = new(1, WallHigh, 1);
        return wall;
    }

    /// <summary>
    /// Names the object after its mesh and adds no collider, so whatever is put here can neither be
    /// stepped on nor stop anybody.
    /// </summary>
    private static SceneObject Put(MeshRenderer thing, Vector3 place, float turn = 0, float size = 1) =>
        new(thing.Mesh!.Name, place, new(0, turn, 0), size) { thing };
}
