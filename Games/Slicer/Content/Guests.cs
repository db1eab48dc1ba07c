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

    /// <summary>The look of somebody who dozes, and the one that he has for a feast.</summary>
    public const string Asleep = "Asleep", Awake = "Awake";

    /// <summary>Like the other, but he is called by his head's name, and keeps his eyes shut as long as nobody eats.</summary>
    public static SceneObject Bather(MeshRecipe head, Vector3 place, float looks, float size) => new(head.Name, place)
    {
        new SceneObject("Head", Vector3.Zero, new(0, looks, 0), size)
        {
            new SceneObject(Asleep) { head.Drawn() }, new SceneObject(Awake, active: false) { HotSpring.Onlooker.Drawn() },
            new SceneObject("Citrus", OnHead) { HotSpring.Citrus.Drawn() }, new Breathing { Amount = .012f, PerSecond = .3f },
        },
        new SceneObject("Back", new Vector3(0, -.1f - place.Y, 0), new(0, looks, 0), size) { HotSpring.Back.Drawn() },
        new SceneObject("Ripple", new Vector3(0, .02f - place.Y, size * .3f), default, size * .95f)
        {
            HotSpring.Ripple.Airy(), new Breathing { Amount = .03f, PerSecond = .4f }
        },
    };
}
