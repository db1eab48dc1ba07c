namespace Quandrel.GrillRush.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Keeps the line of the lesson low in the picture, off the tables, and small once it is read. Above the card of an office it can
/// be read, too.
/// </summary>
internal sealed class StepsBack : Component
{
    private const float Reading = 2.5f, PerSecond = 6, Large = .84f, Small = .7f;

    /// <summary>Of the plain words: longer ones are smaller from the first moment on, or their plate would reach from edge to edge.</summary>
    private const float Widest = 560;

    /// <summary>From the foot, while it is new and after that: above what tells how far it is until the game is the player's own.</summary>
    private const float New = MilestoneBarContent.Foot + 48, Read = MilestoneBarContent.Foot + 38;

    private string said = "";
    private float saidFor, share, lifted, large = Large;

    public required Label Words { get; init; }

    /// <summary>Around the words: the line itself pops up by its own scale.</summary>
    public required Transform Size { get; init; }

    private RectTransform Line => (RectTransform)Transform;

    protected override void OnLateUpdate()
    {
        saidFor += Clock.Delta;
        if (said != Words.Text)
        {
            (said, saidFor) = (Words.Text, 0);
            large = Math.Clamp(Widest / MathF.Max(1, Words.PreferredSize(float.MaxValue).X), Small, Large);
        }

        share = share.Nearing(saidFor > Reading ? 1 : 0, PerSecond);
        lifted = lifted.Nearing(MakesRoom.IsThere ? MakesRoom.Height : 0, PerSecond);
        Line.AnchoredPosition = Line.AnchoredPosition with { Y = float.Lerp(New, Read, share) + lifted };
        Size.LocalScale = new(float.Lerp(large, Small, share));
    }
}
