namespace Quandrel.ShapeTwin.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What is picked leaps up to us, large, before it joins the row: for the rules it is there already.</summary>
public sealed class TakesABow : Component
{
    /// <summary>Seconds until it lies in the row.</summary>
    public const float Arrives = .54f;

    private const float Rises = .16f, Leaves = .34f, Large = 1.6f, Nearer = 4.6f;

    private static readonly Vector3 Middle = new(0, .8f, -.1f);

    /// <summary>One for each, so that two at once don't meet.</summary>
    private static readonly float[] Lanes = [-1.45f, 0, 1.45f];

    private float _time;
    private Vector3 _from;
    private float? _lane;

    public required Item Item { get; init; }

    protected override void OnLateUpdate()
    {
        if (Item.Model.Parent != Object) return;
        if (Item._collider.Enabled || Item.Type == Item.ItemType.Bomb)
        {
            _from = Item.Model.Transform.Position;
            return;
        }

        var model = Item.Model.Transform;
        if (_time >= Arrives) return;

        _lane ??= FindLane();
        _time += Clock.Delta;
        if (_time >= Arrives)
        {
            (model.LocalPosition, model.LocalScale, _lane) = (default, Vector3.One, null);
            return;
        }

        var stage = Middle + Vector3.UnitX * _lane.Value - Stage.Current.Camera.Forward * Nearer;
        float up = Ease.OutQuad.At(MathF.Min(1, _time / Rises)), down = Ease.InQuad.At(Math.Clamp((_time - Leaves) / (Arrives - Leaves), 0, 1));
        model.Position = Vector3.Lerp(Vector3.Lerp(_from, stage, up), Transform.Position, down);
        model.LocalScale = new(float.Lerp(1, Large, up * (1 - down)));
    }

    private float FindLane()
    {
        var taken = Scenes.FindAll<TakesABow>().ConvertAll(static other => other._lane);
        return Lanes.OrderBy(lane => taken.Contains(lane)).ThenBy(lane => MathF.Abs(lane - _from.X)).First();
    }
}
