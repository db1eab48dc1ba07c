namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Stays where it is while the thing that it belongs to pops up: a button hangs on it.</summary>
internal sealed class Steady : Component
{
    private Vector3 _offset;

    protected override void OnCreated() => _offset = Transform.LocalPosition;

    protected override void OnLateUpdate()
    {
        if (Transform.Parent is { } parent) Transform.Position = parent.Position + _offset;
    }
}
