namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A hint that is gone once the player has done what it says.</summary>
public sealed class UntilDone : Component
{
    public required Func<bool> IsDone { get; init; }

    /// <summary>Some words at the foot of the picture, and a hand that taps beside them.</summary>
    public static SceneObject Build(string text, in Tone tone, Func<bool> isDone) => new("Hint", RectTransform.Fill())
    {
        new UntilDone { IsDone = isDone },
        Widgets.Text(RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, 150, 980, 110), text, Theme.Floating(84, tone), "Hint Text"),
        new SceneObject("Hand", RectTransform.At(Anchor.Bottom, Anchor.Centre, -330, 330, 200, 200)) { new Image { Sprite = "Hand", Shadow = .35f },
            new TappingFinger() },
    };

    protected override void OnUpdate()
    {
        if (IsDone()) Object.Destroy();
    }
}
