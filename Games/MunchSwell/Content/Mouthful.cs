namespace Quandrel.MunchSwell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Belongs into a mouth, which is never empty: sweets lie on the tongue, and one after another makes room for the next.</summary>
internal sealed class Mouthful : Component
{
    private const float Every = .3f, PerSecond = 14, Wide = .22f;

    /// <summary>From where food goes, by the eater's size.</summary>
    private static readonly Vector3[] Places = [new(-.2f, -.09f, .11f), new(.05f, -.13f, .17f), new(.21f, -.08f, .1f), new(-.07f, -.04f, .08f)];

    /// <summary>Twice as many as there are places: each has its next one.</summary>
    private static readonly (MeshRecipe Look, Rgba? Tint)[] Menu =
    [
        (Breakfast.Strawberry, null), (Breakfast.Macaron, Palette.Mint), (Breakfast.Cookie, null), (Sweets.GummyBear, Palette.Yellow),
        (Breakfast.Donut, Palette.Pink), (Breakfast.Strawberry, null), (Breakfast.Macaron, Palette.Yellow), (Breakfast.Cookie, null),
    ];

    private readonly Transform[] sweets = new Transform[Menu.Length];
    private readonly float[] sizes = new float[Menu.Length];

    protected override void OnCreated()
    {
        for (int i = 0; i < Menu.Length; i++)
        {
            var look = Menu[i].Look.Airy(Menu[i].Tint);
            var sweet = new SceneObject("Sweet", Places[i % Places.Length], new(0, 180 + i * 47, 0), scale: 0) { look };
            Object.Add(sweet);
            (sweets[i], sizes[i]) = (sweet.Transform, Wide / MathF.Max(look.Mesh!.Size.X, look.Mesh.Size.Y));
        }
    }

    protected override void OnUpdate()
    {
        int last = (int)(Clock.Time / Every);
        for (int i = 0; i < sweets.Length; i++)
        {
            bool isThere = (last - i + sweets.Length) % sweets.Length < Places.Length;
            sweets[i].LocalScale = new(sweets[i].LocalScale.X.Nearing(isThere ? sizes[i] : 0, PerSecond));
        }
    }
}
