namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Takes the guiding arrow farther off where it points away from the viewer: a high hat would lie below it.</summary>
internal sealed class BeyondHat : Component
{
    private const float Near = 1.8f, Far = 3.7f;

    protected override void OnLateUpdate() =>
        Transform.LocalPosition = new(0, 0, float.Lerp(Near, Far, Math.Clamp(Transform.Parent!.Forward.Z, 0, 1)));
}
