/*
 * Registers one scene for each backdrop, with the same camera and figure in all of them, so that
 * they can be compared.
 */
namespace Quandrel.Playtest;

using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>All backdrops, to choose from: <c>./look Showroom/Backdrop/Canyon</c>.</summary>
public sealed class BackdropsContent : Content
{
    public override void Register()
    {
        // Each backdrop is kept as a function and built only when its scene is, so registering
        // them costs little and every scene gets objects of its own.
        foreach (var (name, backdrop) in ((string, Func<IEnumerable<SceneObject>>)[])
            [("Meadow", static () => Backdrops.Meadow()), ("Sea", static () => Backdrops.Sea()), ("Canyon", static () => Backdrops.Canyon()),
                ("Snow", static () => Backdrops.Snow()), ("Sky", static () => Backdrops.Sky())])
            Assets.RegisterScene("Showroom/Backdrop/" + name, () => Build(backdrop()));
    }

    private static IEnumerable<SceneObject> Build(IEnumerable<SceneObject> backdrop)
    {
        yield return new SceneObject("Eyes", new(2, 5, -13), angles: new(12, -6, 0)) { new OutputCamera { FieldOfView = 40 } };
        foreach (var part in backdrop) yield return part;
        yield return Figure.Create(Outfit.Player);
    }
}
