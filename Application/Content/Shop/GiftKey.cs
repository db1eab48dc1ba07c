namespace Quandrel.Application.Content;

using Quandrel.Application.IAP.LocalStore;
using Quandrel.Runtime;

/// <summary>A key with a price that rests, and says so, once the gift of the day is taken.</summary>
public sealed class GiftKey : Component
{
    private const string Later = "Tomorrow";

    public required Button Button { get; init; }

    public required Label Price { get; init; }

    private string price = "";

    protected override void OnLateUpdate()
    {
        bool isTaken = DailyGift.Current.IsTaken;
        Button.Interactable = !isTaken;
        if (isTaken && Price.Text != Later) (price, Price.Text) = (Price.Text, Later);
        else if (!isTaken && Price.Text == Later) Price.Text = price;
    }
}
