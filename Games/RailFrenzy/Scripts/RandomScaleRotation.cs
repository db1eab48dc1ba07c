namespace Quandrel.RailFrenzy;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>No two of a kind look alike: each comes with a height, a turn and a size of its own.</summary>
public sealed class RandomScaleRotation : Component
{
    public float minPositionY, maxPositionY;

    /// <summary>Degrees about the vertical axis.</summary>
    public float minRotation, maxRotation;

    public Vector3 minScale = Vector3.One, maxScale = new(1.5f);

    protected override void OnCreated()
    {
        Transform.LocalPosition += new Vector3(0, Dice.Range(minPositionY, maxPositionY), 0);
        Transform.Rotate(new(0, Dice.Range(minRotation, maxRotation), 0));
        Transform.LocalScale = new(Dice.Range(minScale.X, maxScale.X), Dice.Range(minScale.Y, maxScale.Y), Dice.Range(minScale.Z, maxScale.Z));
    }
}
