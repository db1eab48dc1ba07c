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

    private static GemPack Build(RectTransform place, int heap)
    {
        var card = PackCard.Build(place, "PC", heap, Theme.Stop);
        var tag = Widgets.Tag(RectTransform.At(Anchor.Top, Anchor.Centre, 0, -6, TagWidth, TagHeight), "", Theme.Treat, 3);
        card.Root.Add(tag);
        return new(card, tag, tag.GetInChildren<Label>(includeInactive: true)!);
    }

    /// <summary>The three packs, side by side at the bottom of what holds them.</summary>
    public static (GemPack Small, GemPack Medium, GemPack Large) BuildAll(float bottom)
    {
        return (Build(At(-1), 1), Build(At(0), 3), Build(At(1), 6));

        RectTransform At(int column) => PackCard.Place(column, bottom);
    }
}
