namespace Quandrel.Application.Content;

using Quandrel.Runtime;

/// <summary>Keeps an element that grows with its content inside its parent: in low views everything gets a little smaller.</summary>
public sealed class ShrinkToFit : Component
{
    protected override void OnLateUpdate()
    {
        var own = (RectTransform)Transform;
        if (own.Parent is RectTransform room && own.Height > 0) own.LocalScale = new(MathF.Min(1, room.Height / own.Height));
    }
}
