namespace Quandrel.GrillRush.Content;

using Quandrel.Runtime;

/// <summary>Keeps the line of the lesson at the very foot of the picture, off the tables, and small once it is read.</summary>
internal sealed class StepsBack : Component
{
    private const float Reading = 2.5f, PerSecond = 6, Small = .72f;

    /// <summary>From the foot, while it is new and after that.</summary>
    private const float New = 60, Read = 42;

    private string said = "";
    private float saidFor, share;

    public required Label Words { get; init; }

    /// <summary>Around the words: the line itself pops up by its own scale.</summary>
    public required Transform Size { get; init; }

    private RectTransform Line => (RectTransform)Transform;

    protected override void OnLateUpdate()
    {
        (said, saidFor) = said == Words.Text ? (said, saidFor + Clock.Delta) : (Words.Text, 0);
        share = share.Nearing(saidFor > Reading ? 1 : 0, PerSecond);
        Line.AnchoredPosition = Line.AnchoredPosition with { Y = float.Lerp(New, Read, share) };
        Size.LocalScale = new(float.Lerp(1, Small, share));
    }
}
