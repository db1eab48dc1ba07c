namespace Quandrel.ShapeTwin.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Toys float: they right themselves even while they fall, and look at whoever bends over the tub. The ball rolls as it likes, so that
/// nothing is pushed.
/// </summary>
public sealed class LooksUp : Component
{
    private const float Soft = 9;

    private Quaternion rest;

    public required Item Item { get; init; }

    protected override void OnStarted()
    {
        rest = Angles3.ToRotation(Dice.Range(22f, 46), Dice.Range(-42f, 42), Dice.Range(-16f, 16));
        Item.Model.Transform.Rotation = rest;
    }

    protected override void OnUpdate()
    {
        var model = Item.Model.Transform;
        if (!Item._collider.Enabled) model.LocalRotation = model.LocalRotation.Nearing(Quaternion.Identity, Soft);
        else model.Rotation = model.Rotation.Nearing(rest, Soft);
    }
}
