namespace Quandrel.OlderHome;

using Quandrel.Runtime;

/// <summary>Keeps a sign as large as what it stands by, where a wide view would let all screens grow.</summary>
internal sealed class InStep : Component
{
    private const float DesignedHeight = 1920;

    private float height;

    protected override void OnUpdate()
    {
        if (height == GameView.Height) return;
        height = GameView.Height;
        Transform.LocalScale = new(MathF.Min(1, height / DesignedHeight / GameView.ScaleFactor));
    }
}
