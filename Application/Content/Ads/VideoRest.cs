namespace Quandrel.Application.Content;

using Quandrel.Application.Ads.SDK;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Lies over a key that is paid for with a video while there is none, and tells how long that takes.</summary>
public sealed class VideoRest : Component
{
    private const float WideKey = 420, LetterShare = 0.42f, SmallShare = 0.32f, TwoLinesShare = 0.3f, Roomy = 2.4f, Legible = 28;

    public required SceneObject Cover { get; init; }

    /// <summary>Whoever has all that the key brings waits for no video.</summary>
    public Func<bool> IsWanted { get; set; } = static () => true;

    /// <summary>Puts it over a key, above all that is on it.</summary>
    /// <param name="price">For which the same can be had without a video: it stays in sight, to be saved for.</param>
    /// <param name="gain">What the key brings, if that can't be seen beside it. Of a wide one this is what it says itself.</param>
    public static void AddTo(SceneObject key, Label? price = null, string? gain = null)
    {
        var (size, face) = (((RectTransform)key.Transform).SizeDelta, key.Require<KeyFace>());
        bool isWide = price == null && size.X is <= 0 or > WideKey, isSquare = size.X == size.Y;
        if (isWide && key.GetInChildren<Label>()?.Text is { Length: > 0 } said) gain ??= said;
        float share = gain != null ? TwoLinesShare : isSquare ? SmallShare : LetterShare;
        var text = new Label("", Theme.OnColour(MathF.Max(size.Y * share, Legible), Theme.Off) with { Tabular = true });
        var cover = new SceneObject("Video Rest", RectTransform.Fill(), active: false)
        {
            new Button { Interactable = false }, new KeyFace { Tone = Theme.Off, Radius = face.Radius, Lip = face.Lip, Shines = face.Shines },
            new SceneObject("Wait", RectTransform.Fill(10, 10 + face.Lip, 10, isSquare ? size.Y / 2 : 10)) { text },
            new VideoClock
            {
                Text = text, Price = price,
                Before = gain != null ? $"{gain}\nin " : size.X > size.Y * Roomy ? "<size=70%>Free in</size> " : "",
            },
        };
        if (isSquare) cover.Add(Widgets.Icon(RectTransform.At(Anchor.Top, 0, -8, size.Y / 2, size.Y / 2), "Video"));     // whose time it is
        key.Add(cover);
        key.Add(new VideoRest { Cover = cover });
    }

    protected override void OnLateUpdate() => Cover.SetActive(NextVideo.Current.IsAwaited && IsWanted());
}
