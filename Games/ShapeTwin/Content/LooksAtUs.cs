namespace Quandrel.ShapeTwin.Content;

using Quandrel.Runtime;

/// <summary>Belongs on a neck: the higher we stand, the farther he puts his head back, or his cap would shade his eyes.</summary>
internal sealed class LooksAtUs : Component
{
    private const float Share = .9f, Level = 12;

    protected override void OnLateUpdate()
    {
        float above = MathF.Asin(-Stage.Current.Camera.Forward.Y) * 180 / MathF.PI;
        Transform.LocalAngles = new(-Share * MathF.Max(0, above - Level), 0, 0);
    }
}
