using System.Numerics;
using Quandrel.Runtime;

/// <summary>Stands somewhere else on each visit.</summary>
public sealed class VariablePosition : Component
{
    /// <summary>The sides of the box in which it may stand, and the middle of that box from here.</summary>
    public Vector3 _range, _offset;

    public Vector3 SpawnBoxTopLeft => Transform.Position + _offset;
    public Vector3 SpawnBoxSize => _range;

    protected override void OnStarted() => Transform.Position += _offset + Dice.InSphere() * _range / 2;
}
