namespace SandBox.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Calls a few words across the island.</summary>
public sealed class Announcer : Component
{
    private const float Size = 92, Seconds = 3.2f;

    /// <summary>So many fit beside each other, also while they jump.</summary>
    private const int Letters = 16;

    private float left;

    public required Label Text { get; init; }

    /// <summary>What is to be done next; silent as long as something is called out.</summary>
    public required CanvasGroup Hint { get; init; }

    /// <summary>Shown for what is worth it.</summary>
    public required SceneObject Confetti { get; init; }

    public void Celebrate(string text)
    {
        Say(text, Theme.Treat);
        Confetti.SetActive(false);
        Confetti.SetActive(true);
    }

    public void Say(string text, in Tone tone)
    {
        (Text.Text, Text.Style, left) = (text, Theme.Title(Size * MathF.Min(1, (float)Letters / text.Length), tone), Seconds);
        Text.Object.SetActive(true);
        Hint.Alpha = 0;
        Text.Transform.LocalScale = System.Numerics.Vector3.One;
        Text.Transform.TweenPunchScale(new(.22f), .5f, 3, .6f);
    }

    protected override void OnUpdate()
    {
        if (left <= 0) return;
        left -= Clock.Delta;
        if (left > 0) return;
        Text.Object.SetActive(false);
        Hint.Alpha = 1;
    }
}
