namespace Quandrel.ShapeTwin.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Toys float: what has come to rest in the heap rights itself and looks at whoever bends over the tub. Its ball stays as it lies, so that
/// nothing is pushed.
/// </summary>
public sealed class LooksUp : Component
{
    private const float Restless = 1.1f, Soft = 3.5f, SoftInRow = 9;

    private Quaternion rest;

    public required Item Item { get; init; }

    protected override void OnStarted() => rest = Angles3.ToRotation(Dice.Range(22f, 46), Dice.Range(-42f, 42), Dice.Range(-16f, 16));

    protected override void OnUpdate()
    {
        var model = Item.Model.Transform;
        if (!Item._collider.Enabled) model.LocalRotation = model.LocalRotation.Nearing(Quaternion.Identity, SoftInRow);
        else if (Item.Body.Velocity.LengthSquared() < Restless) model.Rotation = model.Rotation.Nearing(rest, Soft);
    }
}
