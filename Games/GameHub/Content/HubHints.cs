namespace Quandrel.GameHub.Content;

using Quandrel.Art;
using Quandrel.GameHub.GameRoom;
using Quandrel.GameHub.House;
using Quandrel.Runtime;

/// <summary>What a new owner wonders about, told when he steps up to it: whose coins lie there, and what the stands are for.</summary>
internal static class HubHints
{
    /// <param name="stands">The middle of the chests' stands.</param>
    public static SceneObject Build(Transform stands)
    {
        var label = Bubble("Chests", "Games bring you chests!", 500);
        label.Add(new TestFloatingUI { _target = stands, _displayDistance = 1.5f });
        return new("Hints", Canvas.NewRect()) { new Canvas { Band = CanvasBand.Labels }, label };
    }

    /// <summary>A place whose message pops up beside it; the message belongs to a canvas of its own.</summary>
    public static SceneObject Message(System.Numerics.Vector3 place, string text)
    {
        var group = new CanvasGroup();
        var bubble = Bubble("Message", text, 480);
        bubble.Add(group);
        var point = new SceneObject("Point", position: new(0, 1.7f, 0));
        return new("Hint", position: place)
        {
            new SphereCollider { Radius = 1.3f, IsTrigger = true }, point,
            new GameRoomTooltipMessageBehavior { _rectTransform = (RectTransform)bubble.Transform, _messageGroup = group, _worldPoint = point.Transform, _showOnTriggerReentry = false },
            new SceneObject("Message Canvas", Canvas.NewRect()) { new Canvas { Band = CanvasBand.Labels }, bubble },
        };
    }

    private static SceneObject Bubble(string name, string text, float wide) => new(name, RectTransform.At(Anchor.BottomLeft, Anchor.Bottom, 0, 0, wide, 92))
    {
        new BubbleFace { Radius = 40 }, Widgets.Text(RectTransform.Fill(20, 8, 20, 10), text, Theme.Plain(44)),
    };
}
