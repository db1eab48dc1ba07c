namespace Quandrel.BrickDerby;

using Quandrel.Runtime;

/// <summary>One sees whose a brick is also while it shines.</summary>
internal sealed class KeepsColour : Component
{
    private const float Shine = .5f;

    private Rgba own;

    public required MeshRenderer Shown { get; init; }

    protected override void OnStarted() => own = Shown.Colour;

    protected override void OnLateUpdate()
    {
        if (Shown.Colour != own) Shown.Colour = Rgba.Lerp(own, Shown.Colour, Shine);
    }
}
