namespace Quandrel.CubeClog.Content;

using Quandrel.Runtime;

/// <summary>A car that still waits beside the picture would look into it with its nose: it is seen once it sets out.</summary>
internal sealed class DrivesUp : Component
{
    private const float Outside = -4.5f, SetsOut = .15f, Seconds = .3f;

    private float size, from;
    private bool waits;

    protected override void OnStarted()
    {
        (size, from) = (Transform.LocalScale.X, Transform.Position.X);
        waits = from < Outside;
        if (waits) Transform.LocalScale = default;
        else Enabled = false;
    }

    protected override void OnUpdate()
    {
        if (!waits || Transform.Position.X < from + SetsOut) return;
        waits = Enabled = false;
        Transform.TweenScale(size, Seconds);
    }
}
