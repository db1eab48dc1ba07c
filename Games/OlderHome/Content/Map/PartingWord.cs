/*
 * Takes the waiting words out of the current ArcadeVisit, so that they are shown once, and lets
 * them fade when their seconds have run out. Build puts the component, its label and the group
 * that fades it into one object.
 */
namespace Quandrel.OlderHome;

using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>Says at the top of the map what the game that one has just left wants to have said.</summary>
internal sealed class PartingWord : Component
{
    private const float Seconds = 5, Size = 58, FromTop = 100;

    private readonly CanvasGroup face = new() { Alpha = 0, BlocksTouches = false };
    private readonly Label text = new("", Theme.Floating(Size, Theme.Treat));
    private float left;

    public static SceneObject Build()
    {
        var word = new PartingWord();
        return new("Parting Word", RectTransform.At(Anchor.Top, Anchor.Centre, 0, -FromTop, 760, 90))
        {
            word.face, word, new SceneObject("Text", RectTransform.Fill()) { word.text },
        };
    }

    protected override void OnUpdate()
    {
        // Starts the five seconds anew, so a word that comes while another still stands replaces
        // it.
        if (ArcadeVisit.Current.PartingWord is { } said) (text.Text, left, ArcadeVisit.Current.PartingWord) = (said, Seconds, null);
        left -= Clock.Delta;
        face.Alpha = face.Alpha.Blinking(left > 0);
    }
}
