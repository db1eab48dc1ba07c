namespace Quandrel.Application.Content;

using Quandrel.Runtime;

/// <summary>Makes a headline smaller where the view is low, so that it leaves what is behind it to be seen.</summary>
public sealed class Compact : Component
{
    private const float Full = 1920;

    /// <summary>Its size in the lowest view.</summary>
    public float Least { get; init; } = 0.6f;

    protected override void OnUpdate()
    {
        float height = GameView.Height / GameView.ScaleFactor, share = (height - GameView.LeastHeight) / (Full - GameView.LeastHeight);
        Transform.LocalScale = new(float.Lerp(Least, 1, Math.Clamp(share, 0, 1)));
    }
}
