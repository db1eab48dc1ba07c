/*
 * Builds the customer engine together with the guests it brings in. Build hands the engine one
 * template made from Guest, and Guest turns a number into a look, a figure with its animator and
 * the components that share them. The number alone decides the appearance, so whoever knows it can
 * ask LookOf for the same outfit. The animator's flags link the parts: OnStool, EyesBurgers and
 * ElbowRoom read them to tell who sits, waits or walks.
 */
namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.GrillRush.Customers;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The guests: many faces, one way to move.</summary>
internal static class Guests
{
    /// <summary>They come in this order, so that in a line no two neighbours look alike.</summary>
    private static readonly Outfit[] Looks =
    [
        Look(0, Palette.Orange, Hairs.Short, Palette.Blue), Look(2, Palette.Ink, Hairs.Bun, Palette.Mint),
        Look(0, Palette.Blond, Hairs.Bunches, Palette.Violet), Look(3, Palette.Ink, Hairs.Curls, Palette.Pink),
        Look(1, Palette.WoodDark, Hairs.Bob, Palette.Mint), Look(2, Palette.Blond, Hairs.Bun, Palette.Blue),
        Look(0, Palette.Hairs[^1], Hairs.Curls, Palette.Mint), Look(1, Palette.Orange, Hairs.Tuft, Palette.Pink),
        Look(3, Palette.Ink, Hairs.Bunches, Palette.Violet), Look(0, Palette.WoodDark, Hairs.Bun, Palette.Blue),
        Look(2, Palette.Ink, Hairs.Tuft, Palette.Pink), Look(1, Palette.Blond, Hairs.Curls, Palette.Violet),
    ];

    /// <summary>
    /// Shared by the walk agent and the trigger, so that a guest finds his way with the same width
    /// with which he touches things.
    /// </summary>
    private const float Radius = 0.3f;

    /// <summary>Degrees between us and where those in line look: some to the counter, some to each other.</summary>
    private static readonly float[] LooksAside = [34, 12, 26, -8, 20];

    /// <summary>They fall from below the chin: on a face they would look like dirt.</summary>
    private static readonly ParticleStyle Crumbs = new()
    {
        Mesh = Play.Cube, Size = 0.06f, Speed = 0.6f, Spread = 60, Gravity = 6, Life = 0.5f, Radius = 0.08f, Rate = 5,
        Colours = [0xE9A24E, 0x7ED04B, Palette.Yellow],
    };

    /// <summary>Leans back, so that its front is seen.</summary>
    private static readonly MeshRecipe HeartToUs = new("Heart To Us", 350, static () =>
        Treasure.Heart.Shape().At(0, -.24f, 0).TurnX(FloorPlan.CameraHeight).TurnY(FloorPlan.CameraHeading).At(0, .24f, 0));

    /// <summary>It stays close to who is so happy: farther up it would lie on those behind him.</summary>
    private static readonly ParticleStyle
        Smile = Feeling(Diner.Smile), Yum = Feeling(HeartToUs) with { Size = .9f, Speed = .22f, Life = 1.5f };

    public static SceneObject Build()
    {
        // The three empty objects are marks whose transforms go to the engine, so they are also
        // put into the tree below.
        var start = new SceneObject("Street", FloorPlan.GuestStart);
        var first = new SceneObject("Doorstep", FloorPlan.FirstGuestStart);
        // The same place at which Orders puts the guests' speech bubble.
        var bubble = new SceneObject("Bubble", FloorPlan.GuestBubble);
        return new("Guests")
        {
            new CustomerEngine
            {
                // One template is enough for all the faces, since Guest picks the look by number.
                _customerTemplates = [new(new(new Arrivals().Of(Guest)), 1)],
                _startingLocation = start.Transform, _firstStartingLocation = first.Transform, _waitingLocation = FloorPlan.LineHead,
                _waitingOffset = FloorPlan.LineStep, _customerRequestBubbleWorldTransform = bubble.Transform,
            },
            start, first, bubble,
        };
    }

    /// <summary>Of whoever comes as this one.</summary>
    public static Outfit LookOf(int number) => Looks[number % Looks.Length];

    /// <summary>
    /// The fourth colour and the shoes are the same for everyone, so skin, hair, cut and jumper
    /// have to tell the guests apart.
    /// </summary>
    private static Outfit Look(int skin, Rgba hair, MeshRecipe cut, Rgba jumper) =>
        new(Palette.Skins[skin], hair, jumper, Palette.BlueDark) { Hair = cut, Shoes = Palette.WoodDark };

    /// <summary>
    /// Number 13 gets look 13 % 12 = 1 and glance 13 % 5 = 3, which is -8 degrees. As 12 and 5
    /// share no factor, a pair of look and glance comes back only after 60 guests. The number must
    /// not be negative, or the index falls outside the arrays.
    /// </summary>
    private static SceneObject Guest(int number)
    {
        var look = LookOf(number);
        var figure = Figure.Create(look);
        var animator = new Animator(Moves.Guest, Moves.Hands);
        figure.Add(animator);
        figure.Add(new FeetPace { Moving = "isMoving" });
        // It sits on the figure and not on the guest, so that agent, collider and shade stay on
        // the floor while he is lifted.
        figure.Add(new OnStool { Animator = animator });
        // Under the figure the crumbs rise with him: when he sits, 0.68 becomes 0.68 + 0.46 =
        // 1.14. The emitter is on from the start, so it is the inactive object that holds it back.
        var eating = new SceneObject("Crumbs", position: new(0, 0.68f, 0.45f), active: false) { new Particles { Style = Crumbs, IsEmitting = true } };
        figure.Add(eating);
        // Made ahead of the tree, since each is placed in it and also handed to components. The
        // hearts have the style of yum but are a system of their own, given to Relishes alone.
        var (smile, yum, hearts) = (new Particles { Style = Smile }, new Particles { Style = Yum }, new Particles { Style = Yum });
        // EyesBurgers is listed after PlaysToUs because it blends from the neck angles it finds.
        // The figure must contain Rig/Load, as the result of Find is used at once.
        return new("Guest")
        {
            new WalkAgent { Radius = Radius, Priority = 40 },
            new CapsuleCollider { IsTrigger = true, Radius = Radius, Height = 1.5f, Centre = new(0, 0.75f, 0) },
            new SceneObject("Stance")
            {
                new PlaysToUs { Profile = 30, MostAside = 85, MostHead = 76 },
                new EyesBurgers { Moves = animator, Aside = LooksAside[number % LooksAside.Length] },
                figure, new ContactShade { Radius = 0.42f },
            },
            new CustomerAnimationBehaviour
            {
                Animator = animator, CarriedItemTransform = figure.Find("Rig/Load")!.Transform, EatingParticles = eating,
                EmojiSmile = smile, EmojiYum = yum,
            },
            new ElbowRoom { Moves = animator }, new TableTalk { Feelings = [smile, yum], Crumbs = eating },
            new Relishes { Figure = figure, Skin = look.Skin, Crumbs = eating, Hearts = hearts, Others = [smile, yum] },
            new SceneObject("Smile", position: new(0, 1.75f, 0)) { smile }, new SceneObject("Yum", position: new(0, 1.75f, 0)) { yum, hearts },
        };
    }

    /// <summary>One of them rises slowly over the head.</summary>
    private static ParticleStyle Feeling(MeshRecipe mesh) => new()
    {
        Mesh = mesh, Size = 0.75f, SizeSpread = 0.1f, Speed = 0.55f, Spread = 8, Gravity = 0, Life = 1.7f, Radius = 0.05f, Spin = 0, Glow = 0.35f,
        Colours = [Palette.Harm],
    };
}
