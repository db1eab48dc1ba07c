namespace Quandrel.TitanDash.Content;

using Quandrel.Runtime;

/// <summary>Grows with the giant that carries it, but only by half: letters and sparks shall not hide the road.</summary>
internal sealed class Modest : Component
{
    protected override void OnCreated() => Fit();

    protected override void OnLateUpdate() => Fit();

    private void Fit()
    {
        if (Transform.Parent is { } carrier) Transform.LocalScale = new(1 / MathF.Sqrt(MathF.Max(carrier.Scale.X, .1f)));
    }
}
