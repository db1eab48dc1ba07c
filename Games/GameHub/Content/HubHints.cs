namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.GameHub.GameRoom;
using Quandrel.Runtime;

/// <summary>What a new owner wonders about, told when he steps up to it.</summary>
internal static class HubHints
{
    /// <summary>A place whose message pops up beside it; the message belongs to a canvas of its own.</summary>
    /// <param name="isDue">Until then nobody wonders about it.</param>
    public static SceneObject Message(Vector3 place, string text, Func<bool>? isDue = null)
    {
        var near = new SphereCollider { Radius = 1.3f, IsTrigger = true };
        var group = new CanvasGroup();
        var bubble = new SceneObject("Message", RectTransform.At(Anchor.BottomLeft, Anchor.Bottom, 0, 0, 480, 92))
        {
            group, new BubbleFace { Radius = 40 }, Widgets.Text(RectTransform.Fill(20, 8, 20, 10), text, Theme.Plain(44)),
        };
        var point = new SceneObject("Point", position: new(0, 1.7f, 0));
        return new("Hint", position: place)
        {
            near, new DueHint { Near = near, IsDue = isDue ?? (static () => true) }, point,
            new GameRoomTooltipMessageBehavior
            {
                _rectTransform = (RectTransform)bubble.Transform, _messageGroup = group, _worldPoint = point.Transform, _showOnTriggerReentry = false,
            },
            new SceneObject("Message Canvas", Canvas.NewRect()) { new Canvas { Band = CanvasBand.Labels }, bubble },
        };
    }
}
