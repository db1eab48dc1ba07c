namespace Quandrel.ShapeTwin.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>In the first heap it comes to whoever hesitates, and shows something that is wanted and within reach, until three of a kind have
/// met.</summary>
public sealed class FirstFind : Component
{
    private const float Patience = 4.5f;

    /// <summary>Of a toy's middle and four points around it, so many have to be seen.</summary>
    private const int Enough = 3;

    private static readonly Vector3 OutOfSight = new(0, -100, 0);

    private static readonly Vector3[] Around = [default, new(.24f, 0, 0), new(-.24f, 0, 0), new(0, .15f, .18f), new(0, -.15f, -.18f)];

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

        if ((_seen += Clock.Delta) < Patience)
        {
            Transform.Position = OutOfSight;
            return;
        }

        if (_item == null || Shown(_item) < Enough)
            _item = Scenes.FindAll<Item>().Where(item => Shown(item) > 0).OrderByDescending(Shown)
                .ThenBy(static item => item.Transform.Position.LengthSquared())
                .FirstOrDefault();
        Transform.Position = _item != null ? _item.Transform.Position : OutOfSight;
    }

    private void OnHappened(ShapeTwinEngine.Happening what, Vector3 place)
    {
        _seen = 0;
        if (what == ShapeTwinEngine.Happening.Merged) Object.Destroy();
    }

    /// <summary>How much of it can be touched; nothing of what nobody wants.</summary>
    private int Shown(Item item)
    {
        if (!item._collider.Enabled || !Engine._ui.Objectives.Any(counter => counter.CanTakeItem(item.ItemID))) return 0;
        return Around.Count(point =>
        {
            var seen = Stage.Current.ScreenPoint(item.Transform.Position + point);
            return ShapeTwinEngine.ItemAt(new(seen.X, seen.Y)) == item;
        });
    }
}
