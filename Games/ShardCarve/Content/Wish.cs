namespace Quandrel.ShardCarve.Content;

using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;

/// <summary>
/// Whoever has felled the great candle wishes for a larger cake, of course. It comes with another light and other things on it, and next to it he is
/// as small as in the beginning.
/// </summary>
internal sealed class Wish : Component
{
    private const float Seconds = 3.4f, CheerSeconds = 3;

    /// <summary>So many cakes he has had before this one, on other days too.</summary>
    public static int Granted => PrototypeMainBehaviour.Instance.Level - 1;

    /// <summary>The next cake is on its way.</summary>
    public bool IsMade { get; private set; }

    public required Daylight Light { get; init; }
    public required CollectorManager Meal { get; init; }
    public required Oven Oven { get; init; }
    public required SoundSource Sounds { get; init; }

    /// <summary>What is said and thrown when it is made, and when it comes true.</summary>
    public required SceneObject Party { get; init; }
    public required SceneObject Cheer { get; init; }

    public void Make()
    {
        if (IsMade) return;
        IsMade = true;
        Light.Turn();
        Sounds.Play(SoundBook.Victory);
        Party.SetActive(true);
        Tweens.After(Seconds, Grant).For(this);
    }

    private void Grant()
    {
        PrototypeMainBehaviour.Instance.GoOn();
        IsMade = false;
        Party.SetActive(false);
        Cheer.SetActive(true);
        Tweens.After(CheerSeconds, () => Cheer.SetActive(false)).For(this);
        Sounds.Play(SoundBook.Reveal);
        Meal.BeginAnew();
        Oven.BakeAnew();
    }
}
