/*
 * Watches the scene's Shortcut and shows the metres saved for 1.9 seconds after each saving; one
 * alpha drives both fading and size.
 */
namespace Quandrel.SplashChute.Content;

using Quandrel.Application.Utils;
using Quandrel.Runtime;

/// <summary>Tells the player how much of the way his flight has saved him.</summary>
internal sealed class ShortcutNews : Component
{
    private const float Seconds = 1.9f, Small = .6f;

    private CanvasGroup face = null!;
    private Shortcut? shortcut;

    public required Label Metres { get; init; }

    protected override void OnCreated() => face = Object.Require<CanvasGroup>();

    protected override void OnUpdate()
    {
        // Searched again each frame until one is found.
        if (shortcut == null) shortcut = Scenes.Find<Shortcut>();
        bool isNew = shortcut != null && shortcut.Saved > 0 && Clock.Time - shortcut.SavedAt < Seconds;
        // The cast cuts off fractions: 12.9 reads "12 m saved".
        if (isNew) Metres.Text = $"{((int)shortcut!.Saved).ToInvariantString()} m saved";
        face.Alpha = face.Alpha.Blinking(isNew);
        Transform.LocalScale = new(float.Lerp(Small, 1, face.Alpha));
    }
}
