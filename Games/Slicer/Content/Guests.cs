namespace Quandrel.Slicing.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Who bathes here. Everybody wears a citrus on the head.</summary>
internal static class Guests
{
    private static readonly Vector3 Throat = new(0, -.40f, .45f), OnHead = new(0, .62f, -.18f);

    /// <summary>The one who is hungry: head, back and ripple are one object, which jumps with each bite.</summary>
    public static SceneObject Eater(Vector3 place, Vector3 looks, out Transform mouth, out Transform jaw)
    {
        const float size = 2.2f;
        var (throat, chin) = (new SceneObject("Mouth", Throat), new SceneObject("Jaw", HotSpring.JawAt) { HotSpring.Jaw.Drawn() });
        (mouth, jaw) = (throat.Transform, chin.Transform);
        return new("Eater", place)
        {
            new SceneObject("Head", new Vector3(0, 1.25f, 0), looks, size)
            {
                HotSpring.Eater.Drawn(), chin, throat, new SceneObject("Citrus", OnHead) { HotSpring.Citrus.Drawn() },
            },
            new SceneObject("Back", new Vector3(0, -.1f, 0), new(0, looks.Y, 0), size) { HotSpring.Back.Drawn() },
            new SceneObject("Ripple", new Vector3(0, .02f, size * .3f), default, size * .95f)
            {
                HotSpring.Ripple.Airy(), new Breathing { Amount = .03f, PerSecond = .5f }
            },
        };
    }

    public static IEnumerable<SceneObject> Bather(MeshRecipe head, Vector3 place, Vector3 angles, float size)
    {
        yield return new SceneObject(head.Name, place, angles, size)
        {
            head.Drawn(), new SceneObject("Citrus", OnHead) { HotSpring.Citrus.Drawn() }, new Breathing { Amount = .012f, PerSecond = .3f },
        };
        yield return new SceneObject("Back", place with { Y = -.1f }, new(0, angles.Y, 0), size) { HotSpring.Back.Drawn() };
        yield return new SceneObject("Ripple", new Vector3(place.X, .02f, place.Z + size * .3f), default, size * .95f)
        {
            HotSpring.Ripple.Airy(), new Breathing { Amount = .03f, PerSecond = .4f },
        };
    }
}
