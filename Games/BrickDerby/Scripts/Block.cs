namespace Quandrel.BrickDerby;

using Quandrel.Runtime;

/// <summary>A loose brick. Only racers of its colour take it.</summary>
public sealed class Block : Component
{
    private const float ShineSeconds = .9f;

    public int IdIndex;
    public required MeshRenderer _meshRenderer;

    public void AnimateColor()
    {
        var own = _meshRenderer.Colour;
        _meshRenderer.Colour = Rgba.White;
        _meshRenderer.TweenColour(own, ShineSeconds).Ease(Ease.InQuad);
    }
}
