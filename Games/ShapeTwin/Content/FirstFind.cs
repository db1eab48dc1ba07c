namespace Quandrel.ShapeTwin.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>In the first heap it stays on something that is wanted and within reach, until three of a kind have met.</summary>
public sealed class FirstFind : Component
{
    private const float HeapSettles = 2.2f;

    private static readonly Vector3 OutOfSight = new(0, -100, 0);

    private Item? _item;
    private float _seen;

    public required ShapeTwinEngine Engine { get; init; }

    protected override void OnCreated()
    {
        Transform.Position = OutOfSight;
        Engine.Happened += OnHappened;
    }

    protected override void OnDestroyed() => Engine.Happened -= OnHappened;

    protected override void OnUpdate()
    {
        if (Engine.LevelIndex > 0)
        {
            Object.Destroy();
            return;
        }

        if ((_seen += Clock.Delta) < HeapSettles) return;
        if (_item == null || !IsInReach(_item)) _item = Scenes.FindAll<Item>().Where(IsInReach).MinBy(static item => item.Transform.Position.LengthSquared());
        Transform.Position = _item != null ? _item.Transform.Position : OutOfSight;
    }

    private void OnHappened(ShapeTwinEngine.Happening what, Vector3 place)
    {
        if (what == ShapeTwinEngine.Happening.Merged) Object.Destroy();
    }

    private bool IsInReach(Item item)
    {
        if (!item._collider.Enabled || !Engine._ui.Objectives.Any(counter => counter.CanTakeItem(item.ItemID))) return false;
        var seen = Stage.Current.ScreenPoint(item.Transform.Position);
        return ShapeTwinEngine.ItemAt(new(seen.X, seen.Y)) == item;
    }
}
