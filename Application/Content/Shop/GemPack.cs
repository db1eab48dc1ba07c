namespace Quandrel.Application.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A pack of gems with the label of its bonus, which goes with the first purchase.</summary>
public sealed record GemPack(PackCard Card, SceneObject Bonus, Label BonusAmount)
{
    private const float TagHeight = 66, TagWidth = 292;

    public Button Buy => Card.Buy;
    public Label Amount => Card.Amount;
    public Label Price => Card.Price;

    public static GemPack Build(RectTransform place, int heap, bool isWide)
    {
        var card = isWide ? PackCard.BuildWide(place, "PC", heap, Theme.Stop) : PackCard.Build(place, "PC", heap, Theme.Stop);
        var tag = Widgets.Tag(RectTransform.At(Anchor.Top, Anchor.Centre, 0, -6, TagWidth, TagHeight), "", Theme.Treat, 3);
        card.Root.Add(tag);
        return new(card, tag, tag.GetInChildren<Label>(includeInactive: true)!);
    }

    /// <summary>
    /// The three packs at the bottom of what holds them. Who may take one gift a day takes no small heap where a large one lies, so only
    /// that is shown.
    /// </summary>
    public static (GemPack Small, GemPack Medium, GemPack Large) BuildAll(float bottom, bool isWide = false)
    {
        var (small, medium, large) = (Build(At(), 1, isWide), Build(At(), 3, isWide), Build(At(), 6, isWide));
        small.Card.Root.SetActive(false);
        medium.Card.Root.SetActive(false);
        return (small, medium, large);

        RectTransform At() => RectTransform.At(Anchor.Bottom, 0, bottom, 0, 0);
    }
}
