namespace Quandrel.TimberFell.Content;

using Quandrel.Runtime;

/// <summary>
/// Keeps the guiding arrow at the edge of the picture, and whole: beyond the load where it points away from the viewer, and farther out than whoever
/// keeps the woodcutter company.
/// </summary>
internal sealed class BeyondHat : Component
{
    private const float Near = 1.7f, Far = 4.2f, Aside = 2;

    protected override void OnLateUpdate()
    {
        var way = Transform.Parent!.Forward;
        float ahead = float.Lerp(Near, Far, Math.Clamp(way.Z, 0, 1));
        Transform.LocalPosition = new(0, 0, MathF.Min(ahead, Aside / MathF.Max(MathF.Abs(way.X), .01f)));
    }
}
