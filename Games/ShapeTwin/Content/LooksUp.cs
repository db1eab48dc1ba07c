namespace Quandrel.ShapeTwin.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Toys float: they right themselves even while they fall, and look at whoever bends over the tub, most of all who is picked.
/// The ball rolls as it likes, so that nothing is pushed.
/// </summary>
public sealed class LooksUp : Component
{
    private const float Soft = 9, Turns = 22;

    private Quaternion rest, now;

    public required Item Item { get; init; }

    protected override void OnStarted()
    {
        now = rest = Angles3.ToRotation(Dice.Range(22f, 46), Dice.Range(-42f, 42), Dice.Range(-16f, 16));
        Item.Model.Transform.Rotation = rest;
    }

    /// <summary>After the turns of its body.</summary>
    protected override void OnLateUpdate()
    {
        if (Item.Model.Parent != Object) return;
        bool isPicked = !Item._collider.Enabled;
        now = now.Nearing(isPicked ? Angles3.ToRotation(Item._menuRotation.X, Item._menuRotation.Y, Item._menuRotation.Z) : rest,
            isPicked ? Turns : Soft);
        Item.Model.Transform.Rotation = now;
    }
}
