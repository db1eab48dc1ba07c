namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.GameHub.GameRoom;
using Quandrel.Runtime;

/// <summary>What a new owner wonders about, told when he steps up to it.</summary>
internal static class HubHints
{
    private const float AtIt = 1.3f, GlanceSeconds = 3, ReadingSeconds = 8, LongSeconds = 60, Loud = 1.3f;

    /// <summary>A chest's clock may hang in the same place.</summary>
    private const int OverClocks = 100;

    /// <summary>A place whose message pops up beside it; the message belongs to a canvas of its own.</summary>
    /// <param name="isDue">Until then nobody wonders about it.</param>
    /// <param name="mouth">Whose words they are: they hang below him. Else they hang over the place.</param>
    /// <param name="reach">How near he steps up; from afar he has more time to read, and is told again whenever he comes back.</param>
    /// <param name="isLoud">Large, and there for as long as he stays: without it he can't know what to do here.</param>
    public static SceneObject Message(
        Vector3 place, string text, Func<bool>? isDue = null, Vector3? mouth = null, float reach = AtIt, bool isLoud = false)
    {
        const float above = 1.7f;
        float size = isLoud ? Loud : 1, line = 50 * size;
        var near = new SphereCollider { Radius = reach, IsTrigger = true };
        var group = new CanvasGroup();
        int lines = text.Count(static sign => sign == '\n') + 1;
        var bubble = new SceneObject("Message",
            RectTransform.At(Anchor.BottomLeft, mouth is null ? Anchor.Bottom : Anchor.Top, 0, 0, 450 * size, 42 + lines * line))
        {
            group, new BubbleFace { Radius = 40, IsTailOnTop = mouth is not null },
            Widgets.Text(RectTransform.Fill(20, 8, 20, 10), text, Theme.Plain(44 * size) with { Wrap = true }),
        };
        var point = new SceneObject("Point", position: mouth is { } at ? at - place : new(0, above, 0));
        var canvas = new SceneObject("Message Canvas", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Labels, SortOrder = isLoud ? OverClocks : 0 }, bubble,
        };
        if (mouth is not null)
        {
            var shown = new CanvasGroup();
            canvas.Add(shown);
            canvas.Add(new ClearOfOwner { Bubble = (RectTransform)bubble.Transform, Group = shown });
        }

        return new("Hint", position: place)
        {
            near, new DueHint { Near = near, IsDue = isDue ?? (static () => true) }, point,
            new GameRoomTooltipMessageBehavior
            {
                _rectTransform = (RectTransform)bubble.Transform, _messageGroup = group, _worldPoint = point.Transform,
                _showOnTriggerReentry = reach > AtIt, _showDuration = isLoud ? LongSeconds : reach > AtIt ? ReadingSeconds : GlanceSeconds,
            },
            canvas,
        };
    }
}
