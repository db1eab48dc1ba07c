using System.Numerics;
using Quandrel.Runtime;

/// <summary>Moves layers of a surface on, each at its own pace. Surfaces are painted, not papered: there is no layer yet that would show
/// it.</summary>
public sealed class AnimateMultiTexture : Component
{
    /// <param name="uvAnimationRate">Widths a second.</param>
    public sealed class AnimationLayer(Vector2 uvAnimationRate, string textureName)
    {
        public Vector2 uvAnimationRate = uvAnimationRate, uvOffset;
        public string textureName = textureName;
    }

    public AnimationLayer[] animatedLayers = [new(Vector2.UnitY, "_MainTex")];

    /// <summary>Used where no mesh is set.</summary>
    public Material? targetMaterial;
    public MeshRenderer? targetMesh, targetSkinnedMesh;

    private Material? material;

    protected override void OnStarted() =>
        material = targetMesh != null ? targetMesh.Material : targetSkinnedMesh != null ? targetSkinnedMesh.Material : targetMaterial;

    protected override void OnLateUpdate()
    {
        if (material is null) return;
        foreach (var layer in animatedLayers)
        {
            var next = layer.uvOffset + layer.uvAnimationRate * Clock.Delta;
            layer.uvOffset = new(next.X % 1, next.Y % 1);
        }
    }

    protected override void OnDisabled()
    {
        foreach (var layer in animatedLayers) layer.uvOffset = default;
    }
}
