namespace Quandrel.Home;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A veil of air that glides before the camera and stays there.</summary>
public sealed class Fresnel : Component
{
    public required Transform _camera;

    /// <summary>How far before the camera, along z.</summary>
    public float _offset;

    private bool _active;

    private Vector3 Place => new(0, 0, _camera.Position.Z + _offset);

    public void Activate() => MoveIn(DisableToken).Forget();

    public void Disable() => _active = false;

    protected override void OnUpdate()
    {
        if (_active) Transform.Position = Place;
    }

    private async Task MoveIn(CancellationToken ct)
    {
        var start = Transform.LocalPosition;
        for (float way = 0; way < 1; way += Clock.Delta)
        {
            Transform.LocalPosition = Vector3.Lerp(start, Place, way);
            await Wait.NextFrame(ct);
        }

        _active = true;
    }
}
