namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>What one kind of pet looks like. All kinds share one set of joints, and so one set of clips.</summary>
public sealed record PetKind(string Name, MeshRecipe Body, MeshRecipe Head, MeshRecipe Eyes, Rgba Coat, Rgba Second)
{
    public MeshRecipe Paw { get; init; } = PetParts.Paw;
    public MeshRecipe? Tail { get; init; }

    public MeshRecipe? LeftWing { get; init; }
    public MeshRecipe? RightWing { get; init; }

    /// <summary>A second pair of paws; birds have none.</summary>
    public bool HasForepaws { get; init; } = true;

    public Vector3 BodyAt { get; init; } = new(0, .12f, 0);
    public Vector3 HeadAt { get; init; } = new(0, .24f, .25f);
    public Vector3 EyesAt { get; init; } = new(0, .235f, .193f);
    public Vector3 TailAt { get; init; } = new(0, .22f, -.24f);
    public Vector3 WingAt { get; init; } = new(.15f, .25f, -.02f);

    /// <summary>Half the distance between the paws, to the sides and lengthwise.</summary>
    public Vector2 Stance { get; init; } = new(.10f, .16f);
}
