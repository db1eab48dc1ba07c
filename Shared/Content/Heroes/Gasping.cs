namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Drops somebody's jaw as long as he is afraid. Belongs on whatever carries his figure, which may change its clothes.</summary>
public sealed class Gasping : Component
{
    private SceneObject? mouth;

    public required Func<bool> IsAfraid { get; init; }
    public float Size { get; init; } = 1;

    protected override void OnUpdate()
    {
        bool isAfraid = IsAfraid();
        if (mouth == null)
        {
            if (!isAfraid || Object.FindDeep("Head") is not { } head) return;
            head.Add(mouth = new SceneObject("Gasp", new Vector3(0, Figure.HeadMiddle, 0), scale: Size) { Faces.Gasp.Airy() });
        }

        mouth.SetActive(isAfraid);
    }
}
