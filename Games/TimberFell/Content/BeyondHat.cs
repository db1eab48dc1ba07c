namespace Quandrel.TimberFell.Content;

using Quandrel.Runtime;

/// <summary>
/// Keeps the guiding arrow whole in the picture: far off where it points away from the viewer, as a high hat would lie on it, and near at the
/// sides.
/// </summary>
internal sealed class BeyondHat : Component
{
    private const float Near = 1.45f, Far = 3.7f, Aside = 1.3f;

    protected override void OnLateUpdate()
    {
        var way = Transform.Parent!.Forward;
        float ahead = float.Lerp(Near, Far, Math.Clamp(way.Z, 0, 1));
        Transform.LocalPosition = new(0, 0, MathF.Min(ahead, Aside / MathF.Max(MathF.Abs(way.X), .01f)));
    }
}
