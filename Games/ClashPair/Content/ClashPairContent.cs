/*
 * Registers two scenes and an arcade game for each, both built by LakeScene with a different flag.
 * The scenes and the toys are given as functions, so they are built when these are called and not
 * in Register.
 */
namespace Quandrel.ClashPair.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>Registers the lake, for one and for two, and its toys in the arcade's tree.</summary>
public sealed class ClashPairContent : Content
{
    /// <summary>
    /// Each name is the key of a scene and of its game, so both registrations have to use the same
    /// one.
    /// </summary>
    public const string ALONE = "ClashPair/Alone", FOR_TWO = "ClashPair/For Two";

    /// <summary>The boards of each.</summary>
    public static readonly string[] Lanterns = [.. Enumerable.Range(1, 10).Select(static i => $"Lanterns {i}")],
        Duels = [.. Enumerable.Range(1, 10).Select(static i => $"Duel {i}")];

    public override void Register()
    {
        Assets.RegisterScene(ALONE, static () => LakeScene.Build(isForTwo: false));
        Assets.RegisterScene(FOR_TWO, static () => LakeScene.Build(isForTwo: true));
        new ArcadeGame(ALONE, "Clash Pair", new(static () => Toy(Imps.Sprout, Imps.Mouse))) { HasOwnEnd = true }.Register();
        new ArcadeGame(FOR_TWO, "Clash Pair for two", new(static () => Toy(Imps.Drop, Imps.Drop))) { HasOwnEnd = true }.Register();
    }

    private static SceneObject Toy(MeshRecipe left, MeshRecipe right)
    {
        var toy = new SceneObject("Clash Pair");
        // The side mirrors place and turn: the left imp stands at -.38 turned by -24 degrees, the
        // right one at .38 turned by 24.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            toy.Add(new SceneObject("Imp", new Vector3(side * .38f, 0, 0), new(0, side * 24, 0), 1.35f)
            {
                (side < 0 ? left : right).Drawn(), new SceneObject("Face") { Imps.Cross.Airy() }
            });
        return toy;
    }
}
