namespace Quandrel.VillageFuse.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Boards, stones or tiles: each raft brings something else that a house needs.</summary>
internal sealed class BuildingMaterial : Component
{
    private static readonly MeshRecipe[] Kinds = [Woodwork.Blocks, Woodwork.Boards, Woodwork.Tiles];

    /// <summary>The rafts lie side by side, the second one in the middle.</summary>
    protected override void OnCreated() =>
        Object.Add(new SceneObject("Look") { Kinds[(int)MathF.Round(Transform.Parent!.LocalPosition.X) + 1].Drawn() });
}
