/*
 * Builds each obstacle and treat as a scene object with a trigger box, a StepableItem that names
 * the reaction, a clip and a voice. The public methods choose looks and measures and hand them to
 * Item, which puts the parts together. Clips find what they move by name, such as "Look", "Tail"
 * or "Awake", so renaming a child silences its motion. They also call ItemVoice themselves, which
 * ties the sound to the movement. HouseScene decides where things lie.
 */
namespace Quandrel.Walker;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>All that lies on the way from bed to cake.</summary>
public static class HouseItems
{
    public static readonly Rgba Brown = 0xE3A36F, Grey = 0xB9C0DC;

    /// <summary>
    /// Key times are shares of the clip's length, as each track ends at 1 whatever the seconds:
    /// here it lies flat from .12 to .5 of .8, about .1 to .4, then springs back a little too tall.
    /// </summary>
    private static readonly Clip Squash = new Clip("Squash", .8f).Scale("Look",
        [(0, new Vector3(1)), (.12f, new(1.25f, .35f, 1.25f)), (.5f, new(1.25f, .35f, 1.25f)), (.7f, new(.9f, 1.15f, .9f)), (1, new(1))])
        .Call<ItemVoice>(0, static voice => voice.Speak());

    /// <summary>
    /// Swells briefly and ends at size 0, so nothing of the sweet is left to see.
    /// </summary>
    private static readonly Clip Eaten = new Clip("Eaten", .5f).Scale("Look", [(0, 1), (.2f, 1.25f), (1, 0)]).Call<ItemVoice>(0,
        static voice => voice.Speak());

    /// <summary>
    /// Two whole turns, slowing down, so the peel ends up facing as it began.
    /// </summary>
    private static readonly Clip Slides = new Clip("Slides", 1.8f).Turn("Look", [(0, Vector3.Zero), (1, new(0, 720, 0))],
        Ease.OutQuad).Call<ItemVoice>(0, static voice => voice.Speak());

    /// <summary>First it jumps, then it sees who that was.</summary>
    private static readonly Clip Wakes = new Clip("Wakes", 1.4f)
        .Move("Look", [(0, Vector3.Zero), (.14f, new(0, .75f, 0)), (.3f, Vector3.Zero), (1, Vector3.Zero)]).Scale("Look",
            [(0, new Vector3(1)), (.1f, new(.85f, 1.25f, .85f)), (.3f, new(1.12f, .85f, 1.12f)), (.45f, new(1)), (1, new(1))])
        .Scale("Awake", [(0, 0), (.1f, 1.3f), (.2f, 1), (1, 1)]).Turn("Tail",
            [(0, Vector3.Zero), (.12f, new(0, 0, 70)), (.5f, new(0, 0, 50)), (1, new(0, 0, 60))])
        .Switch("Bubble", (0, true), (.05f, false)).Call<ItemVoice>(.05f, static voice => voice.Speak());

    /// <summary>
    /// The turn comes from z, so ducks differ without another argument: at 2.45 it is 201.5
    /// degrees, at 10.5 it is 765, which is 45.
    /// </summary>
    public static SceneObject Duck(float x, float z) => Item("Duck", x, z, ReactionType.suprised, Squash, SoundBook.Pop2, new(.28f, .4f, .28f),
        Look(Nursery.Duck.Drawn(), new(0, 30 + z * 70, 0), .30f));

    public static SceneObject Brick(float x, float z, Rgba colour) =>
        Item("Brick", x, z, ReactionType.suprised, Squash, SoundBook.Crack, new(.24f, .4f, .20f),
        Look(Midnight.Brick.Drawn(colour), new(0, z * 40, 0), 1.1f));

    /// <summary>
    /// Size scales only the look; the trigger stays .34 wide for a large sweet and a small one.
    /// </summary>
    public static SceneObject Sweet(float x, float z, MeshRecipe sweet, float size) =>
        Item("Sweet", x, z, ReactionType.pleased, Eaten, SoundBook.Gulp, new(.34f, .4f, .34f), Look(sweet.Drawn(), new(0, 205, 0), size));

    public static SceneObject Peel(float x, float z) => Item("Peel", x, z, ReactionType.slip, Slides, SoundBook.Slide, new(.46f, .4f, .40f),
        Look(Midnight.Peel.Drawn(), new(0, 20, 0), 1.2f));

    /// <summary>A large dog on its rug at the right of the way, with its tail across.</summary>
    public static SceneObject Sleeper(float z, Rgba coat, Rgba rug)
    {
        // Open eyes wait at scale 0 over the closed ones until Wakes lets them grow.
        var awake = new SceneObject("Awake", new Vector3(0, .72f, -1.40f), scale: 0);
        foreach (int side in FigureParts.Sides)
            awake.Add(new SceneObject("Eye", new Vector3(side * .34f, 0, 0))
            {
                new SceneObject("White", new Vector3(0, -.17f, 0), scale: .34f) { Play.PlainBall.Drawn(Palette.White) },
                new SceneObject("Pupil", new Vector3(0, -.06f, -.12f), scale: .13f) { Play.PlainBall.Drawn(Palette.Ink) },
            });
        var dog = new SceneObject("Dog", new Vector3(2.35f, 0, .75f), new(0, 226, 0), .80f)
        {
            new ContactShade { Sides = new(2.5f, 3.4f) }, Midnight.Sleeper.Drawn(coat), awake,
            new SceneObject("Bubble", new Vector3(-.22f, .36f, -2.02f), scale: .4f)
            {
                Play.Ball.Airy(new Rgba(0xC8, 0xF2, 0xFF, 0x9C)), new Shared.Content.Breathing { Amount = .3f, PerSecond = .5f },
            },
        };
        // The tail runs along +x, so 176 degrees lay it across the way towards -x. Wakes turns the
        // outer object and DrawsIn the inner one; on a single object they would overwrite each
        // other.
        var tail = new SceneObject("Tail", new Vector3(1.8f, 0, 0), new(0, 176, 0),
            1.2f) { new SceneObject("Tail Look") { Midnight.Tail.Drawn(coat), new DrawsIn() } };
        // The trigger covers a narrow strip, .26 deep and from -1.1 to 1.1 across: the tail is
        // what kills, not the dog beside the way.
        var item = Item("Sleeper", 0, z, ReactionType.die, Wakes, SoundBook.Bark, new(2.2f, .5f, .26f), new SceneObject("Look") { dog, tail });
        // Added to the item and not to its look, so it stays on the floor while the dog jumps.
        item.Add(new SceneObject("Rug", new Vector3(2.6f, 0, .9f), scale: .98f) { Diner.Carpet.Drawn(rug) });
        return item;
    }

    /// <summary>
    /// Clips write to the outer "Look"; the inner object keeps the thing's own angles and size,
    /// which the keys would otherwise replace.
    /// </summary>
    private static SceneObject Look(MeshRenderer thing, Vector3 angles, float size) =>
        new("Look") { new SceneObject(thing.Mesh!.Name, Vector3.Zero, angles, size) { thing } };

    /// <summary>
    /// The same player and source are both components here and references for the item and its
    /// voice, so what is triggered is what the scene runs. The box is raised by half its height and
    /// stands on the floor.
    /// </summary>
    private static SceneObject Item(string name, float x, float z, ReactionType reaction, Clip clip, SoundClip sound, Vector3 size, SceneObject look)
    {
        var player = new ClipPlayer(clip);
        var source = new SoundSource { Clip = sound };
        return new(name, new Vector3(x, 0, z))
        {
            new StepableItem { _reaction = reaction, _animation = player }, player, source, new ItemVoice { Source = source },
            new BoxCollider { IsTrigger = true, Size = size, Centre = new(0, size.Y / 2, 0) }, look,
        };
    }
}
