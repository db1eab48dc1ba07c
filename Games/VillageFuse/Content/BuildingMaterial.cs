namespace Quandrel.VillageFuse.Content;

using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>A piece of whatever its <see cref="Pile"/> is made of. Once it flies, it passes behind the guide.</summary>
internal sealed class BuildingMaterial : Component
{
    private const float FaceHeight = .75f;

    protected override void OnCreated() => Object.Add(new SceneObject("Look")
    {
        Object.Parent!.Require<Pile>().Of.Drawn(), new FliesBehind { Whom = Guide, Height = FaceHeight, Covers = .7f, Beside = 1.05f },
    });

    private static IEnumerable<Transform> Guide() =>
        Scenes.FindAll<VillageFuseCharacter>().Select(static guide => guide._animator.Transform);
}

/// <summary>Something that a house needs, on a raft.</summary>
internal sealed class Pile : Component
{
    public required MeshRecipe Of { get; init; }
}
