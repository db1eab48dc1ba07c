namespace Quandrel.Shared.Content;

using Quandrel.Runtime;

/// <summary>A sign at the foot of the picture makes room as long as a <see cref="HintLine"/> speaks there.</summary>
public sealed class BesideHints : Component
{
    public required CanvasGroup Face { get; init; }

    public static SceneObject Around(SceneObject sign)
    {
        var face = new CanvasGroup { BlocksTouches = false };
        return new("Foot", RectTransform.Fill()) { face, new BesideHints { Face = face }, sign };
    }

    protected override void OnUpdate() => Face.Alpha = Face.Alpha.Blinking(!World.Current.Get<Turns<HintLine>>().IsSpeaking);
}
