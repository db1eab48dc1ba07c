/*
 * Floats a text upwards when the eater refuses something, but not within 2.2 seconds of the last
 * one, since he may bump into large things again and again. Growing takes the text away and starts
 * that wait anew.
 */
namespace Quandrel.MunchSwellPrototype;

using Quandrel.Art;
using Quandrel.MunchSwell;
using Quandrel.Runtime;

/// <summary>Tells the eater why he can't swallow something.</summary>
internal sealed class TooBig : Component
{
    private const float Patience = 2.2f, Rise = 70, Seconds = 1;

    private float nextWord;
    private SceneObject? word;

    public required MunchSwellCharacter Eater { get; init; }

    protected override void OnStarted()
    {
        Eater.Refused += _ => Say();
        Eater.Grew += () =>
        {
            if (word != null) word.Destroy();       // he has been given the answer
            nextWord = Clock.Time + Patience;
        };
    }

    private void Say()
    {
        if (Clock.Time < nextWord) return;
        nextWord = Clock.Time + Patience;
        Label text = new("Too big!", Theme.Floating(72, Theme.Way));
        var shown = new SceneObject("Too Big", RectTransform.At(Anchor.Centre, 0, 60, 400, 90)) { text };
        Eater._eatenTextParent.Add(word = shown);
        var rect = (RectTransform)shown.Transform;
        rect.TweenAnchoredY(rect.AnchoredPosition.Y + Rise, Seconds).OnComplete(shown.Destroy);
        // Half a second in full, then half a second of fading, so it is gone just when the rise
        // ends and destroys it.
        text.TweenFade(0, Seconds / 2).Delay(Seconds / 2);
    }
}
