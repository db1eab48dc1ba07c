/*
 * Lays an arc of sweets around a model and lets four more fly from both sides into its mouth, over
 * and over. OnCreated makes both groups from Menu through Serve; OnLateUpdate moves only the
 * flying ones, and only once Stand has an Eat Point beneath it. Both take i * 2 + 1 as the menu
 * number of a flying sweet and must agree on it, or a sweet would get the size of another.
 */
namespace Quandrel.MunchSwell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Sweets around a skin on its stand, and more that fly into its mouth: one sees what it would do all day.</summary>
internal sealed class Treats : Component
{
    private const int Flying = 4;
    private const float FlightSeconds = 1.5f, Height = .34f, Swallowed = .45f, Around = 2;

    /// <summary>How far from his feet they lie, and where those that fly come from.</summary>
    private static readonly Vector3 Laid = new(.96f, 0, .84f), From = new(1.1f, .1f, .9f), Spin = new(200, 140, 60);

    private static readonly (MeshRecipe Look, float Size, Rgba? Tint)[] Menu =
    [
        (Breakfast.Donut, .62f, Palette.Pink), (Breakfast.Strawberry, 1.1f, null), (Breakfast.Macaron, 1, Palette.Mint),
        (Breakfast.Cupcake, .62f, null), (Breakfast.Cookie, 1, null), (Sweets.GummyBear, 1, Palette.Red), (Breakfast.Macaron, 1, Palette.Yellow),
        (Breakfast.Donut, .62f, Palette.Yellow), (Breakfast.Strawberry, 1.1f, null),
    ];

    private readonly SceneObject[] flying = new SceneObject[Flying];
    private Transform? mouth;

    /// <summary>Where the model will stand.</summary>
    public required Transform Stand { get; init; }

    protected override void OnCreated()
    {
        for (int i = 0; i < Menu.Length; i++)
        {
            // Spreads the sweets from -2 to 2 radians, with the sine for x and the cosine for z:
            // the first lies near (-.87, -.35), the middle one at (0, .84), and the arc stays open
            // toward negative z. Dividing by Length - 1 needs at least two entries.
            var (x, z) = MathF.SinCos(float.Lerp(-Around, Around, i / (Menu.Length - 1f)));
            Object.Add(Serve(i, new Vector3(x, 0, z) * Laid));
        }

        for (int i = 0; i < Flying; i++) Object.Add(flying[i] = Serve(i * 2 + 1, default));
        Object.SetLayer(Layers.UI);
    }

    protected override void OnLateUpdate()
    {
        // Sought again in each frame until it is there, since the model may come later than the
        // sweets.
        if (mouth == null) mouth = Stand.Object.FindDeep("Eat Point")?.Transform;
        if (mouth == null) return;
        var goal = Transform.ToLocal(mouth.Position);
        for (int i = 0; i < Flying; i++)
        {
            // Runs from 0 to 1 in 1.5 seconds and starts over. The four are a quarter apart, so
            // one arrives every .375 seconds.
            float share = (Clock.Time / FlightSeconds + i / (float)Flying) % 1;
            var sweet = flying[i].Transform;
            var from = From with { X = i % 2 == 0 ? From.X : -From.X };
            // Adds a parabola to the straight way: 0 at both ends and .34 halfway, so the flight
            // still ends in the mouth.
            sweet.LocalPosition = Vector3.Lerp(from, goal, share) + Vector3.UnitY * (4 * share * (1 - share) * Height);
            sweet.LocalAngles = Spin * share;
            sweet.LocalScale = new(Menu[(i * 2 + 1) % Menu.Length].Size * float.Lerp(1, Swallowed, share));
        }
    }

    private static SceneObject Serve(int number, Vector3 place)
    {
        var (look, size, tint) = Menu[number % Menu.Length];
        return new(look.Name, place, new(0, number * 40, 0), size) { look.Airy(tint) };
    }
}
