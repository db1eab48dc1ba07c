namespace Quandrel.ShapeTwin.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What is picked leaps up to us, large, before it joins the row: for the rules it is there already.</summary>
public sealed class TakesABow : Component
{
    private const float Rises = .16f, Leaves = .34f, Arrives = .54f, Large = 1.9f, Nearer = 4.6f, Aside = .45f;

    private static readonly Vector3 Middle = new(0, .8f, -.1f);

    private float _time;
    private Vector3 _from;

    public required Item Item { get; init; }

    protected override void OnLateUpdate()
    {
        if (Item._collider.Enabled || Item.Type == Item.ItemType.Bomb)
        {
            _from = Item.Model.Transform.Position;
            return;
        }

        if (_time >= Arrives) return;
        if (_time == 0) Item.Model.Add(new SceneObject("Streak") { new Trail { Width = .34f, Time = .12f, Gap = .4f } });
        _time += Clock.Delta;
        var model = Item.Model.Transform;
        if (_time >= Arrives)
        {
            (model.LocalPosition, model.LocalScale) = (default, Vector3.One);
            return;
        }

        var stage = Middle + Vector3.UnitX * _from.X * Aside - Stage.Current.Camera.Forward * Nearer;      // two at once don't meet
        float up = Ease.OutQuad.At(MathF.Min(1, _time / Rises)), down = Ease.InQuad.At(Math.Clamp((_time - Leaves) / (Arrives - Leaves), 0, 1));
        model.Position = Vector3.Lerp(Vector3.Lerp(_from, stage, up), Transform.Position, down);
        model.LocalScale = new(float.Lerp(1, Large, up * (1 - down)));
    }
}
