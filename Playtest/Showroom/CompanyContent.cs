/*
 * Builds a scene that shows every coat on a moving figure, and limp bodies beside them. Each
 * dancer hangs on a turning place in the middle, while its name tag sits on a common canvas and
 * follows it from there. The catapult works on its own, creating and removing guests as time
 * passes.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// A round dance in a bent world, everybody in another coat. Their names follow them over the screen and wait at its edge while they
/// are out of sight. In the middle one after the other is thrown into the air and lands limp.
/// </summary>
public sealed class CompanyContent : Content
{
    public const string Key = "Showroom/Company";

    private const float Round = 2.4f, SecondsARound = 14;

    private static readonly MeshRecipe Floor = new("Company Floor", 3000, static () => Kit.Sheet(60, 60, 30, 30).Paint(Palette.MintLight));

    /// <summary>
    /// The coats are functions, so that each scene built gets new ones. The index of an entry also
    /// picks outfit and hat, so there must be at least as many hats as dancers.
    /// </summary>
    private static readonly (string Name, Func<Coat> Coat)[] Dancers =
    [
        ("Line", static () => new() { OutlineWidth = 7 }),
        ("Colour", static () => new() { Colour = Palette.Orange }),
        ("Cover", static () => new() { Cover = Palette.Harm.Fade(.7f) }),
        ("Flash", static () => new() { Flash = .6f }),
        ("Fade", static () => new() { Opacity = .45f }),
    ];

    public override void Register() => Assets.RegisterScene(Key, Build);

    private static IEnumerable<SceneObject> Build()
    {
        yield return new SceneObject("Camera", new Vector3(0, 7, -14), new(26, 0, 0)) { new OutputCamera { FieldOfView = 36 } };
        yield return new SceneObject("Air") { new Mood(), new CurveOffset { m_curveValues = new(-6, -6) } };
        yield return new SceneObject("Floor", layer: Layers.Ground)
        {
            Floor.Drawn(), new BoxCollider { Size = new(60, 1, 60), Centre = new(0, -.5f, 0) },
        };
        yield return new SceneObject("Catapult") { new Catapult() };

        // Created before the dancers but handed over last, when all the tags are in it.
        var tags = new SceneObject("Tags", Canvas.NewRect()) { new Canvas() };
        for (int i = 0; i < Dancers.Length; i++)
        {
            var dancer = Figure.Create(Outfit.Guest(i) with { Hat = Hats.All[i] }, Dancers[i].Name);
            // Moved away from the middle of its place, so that turning the place carries the
            // dancer round in a circle.
            dancer.Transform.LocalPosition = new(-Round, 0, 0);
            dancer.Add(new ClipPlayer(FigureClips.Walk) { PlaysAtOnce = true });
            dancer.Add(new ContactShade { Radius = .42f });
            dancer.Add(Dancers[i].Coat());
            // Five dancers stand 72 degrees apart: 0, 72, 144, 216 and 288.
            yield return new SceneObject("Place", Vector3.Zero,
                new(0, i * 360f / Dancers.Length, 0)) { new Turning { Seconds = SecondsARound }, dancer };

            var tag = Widgets.Tag(RectTransform.At(Anchor.Centre, new(.5f, 0), 0, 0, 190, 66), Dancers[i].Name, Theme.Go);
            tag.Add(new StickTo { Target = dancer.Transform, Offset = new(0, Figure.Height + .25f, 0), KeptFromEdge = 100 });
            tags.Add(tag);
        }

        yield return tags;
    }

    private sealed class Turning : Component
    {
        public required float Seconds { get; init; }

        /// <summary>
        /// With 14 seconds a round this is about 25.7 degrees a second, whatever the frame rate.
        /// </summary>
        protected override void OnUpdate() => Transform.LocalAngles += new Vector3(0, Clock.Delta * 360 / Seconds, 0);
    }

    /// <summary>Throws somebody new every few seconds, and clears the floor.</summary>
    private sealed class Catapult : Component
    {
        private const float Pause = 1.2f;
        /// <summary>
        /// With a pause of 1.2, a guest is removed about 4.8 seconds after its throw, when the
        /// fifth comes.
        /// </summary>
        private const int Most = 4;

        private readonly Queue<SceneObject> thrown = [];
        private float wait;
        private int count;

        protected override void OnUpdate()
        {
            // Starts at zero, so the first guest flies at the first update.
            if ((wait -= Clock.Delta) > 0) return;
            wait = Pause;
            // The queue holds them in the order of their throws, so the one that has lain longest
            // goes first.
            if (thrown.Count == Most) thrown.Dequeue().Destroy();
            var guest = Figure.Create(Outfit.Guest(++count), "Guest");
            // Goes through three places side by side: 0, .5 and -.5 for the first three guests.
            guest.Transform.LocalPosition = new(count % 3 * .5f - .5f, 1.5f, 0);
            FigureBones.Add(guest);
            Object.Add(guest);
            // The guest gets its bones and joins the scene before it is let go, and only then are
            // its bodies thrown. Odd guests drift away from the camera, even ones towards it.
            FigureBones.LetGo(guest);
            foreach (var body in guest.GetAllInChildren<Body>()) (body.Velocity, body.Spin) = (new(0, 5, count % 2 - .5f), new(5, 1, 2));
            thrown.Enqueue(guest);
        }
    }
}
