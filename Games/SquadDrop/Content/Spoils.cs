namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>What those who ran away have left behind: buckets, hats and spades in their colour, before the feet of those who have won.</summary>
internal static class Spoils
{
    private const float GrowSeconds = .35f, Between = .05f;

    /// <summary>How far to the right and towards us each of them lies, how it lies, and how large it is.</summary>
    private static readonly (MeshRecipe Look, Vector2 Place, float High, Vector3 Angles, float Size)[] Things =
    [
        (Sandpit.Bandana, new(-1.1f, .95f), -.14f, new(0, 150, 0), .8f), (Sandpit.Spade, new(.1f, 1.05f), .05f, new(90, 70, 0), 1.1f),
        (Sandpit.Bandana, new(1.15f, 1), -.14f, new(0, 40, 0), .8f), (Sandpit.Bucket, new(-.55f, 1.7f), .5f, new(180, 30, 0), .34f),
        (Sandpit.Bandana, new(.6f, 1.75f), -.14f, new(0, 200, 0), .8f), (Sandpit.Spade, new(-1.2f, 2), .05f, new(90, 130, 0), 1.1f),
        (Sandpit.Bandana, new(0, 2.35f), -.14f, new(0, 90, 0), .8f), (Sandpit.Bucket, new(1.2f, 2.75f), .5f, new(180, 80, 0), .34f),
        (Sandpit.Bandana, new(-1.15f, 3), -.14f, new(0, 10, 0), .8f), (Sandpit.Spade, new(.25f, 3.3f), .05f, new(90, 40, 0), 1.1f),
        (Sandpit.Bandana, new(1, 3.85f), -.14f, new(0, 120, 0), .8f), (Sandpit.Bucket, new(-.6f, 4), .5f, new(180, 10, 0), .34f),
    ];

    /// <param name="place">Where the winners stand.</param>
    /// <param name="right">To the right, as we see them.</param>
    /// <param name="away">Away from us.</param>
    public static IEnumerable<SceneObject> Of(bool isOwn, Vector3 place, Vector3 right, Vector3 away)
    {
        for (int i = 0; i < Things.Length; i++)
        {
            var (look, at, high, angles, size) = Things[i];
            var thing = new SceneObject(look.Name, place + right * at.X - away * at.Y + new Vector3(0, high, 0), angles, 0)
            {
                look.Drawn(isOwn ? Team.Own : Team.Foe),
            };
            thing.Transform.TweenScale(size, GrowSeconds).Ease(Ease.OutBack).Delay(i * Between);
            yield return thing;
        }
    }
}
