namespace Quandrel.Application.Content;

using Quandrel.Application.IAP.LocalStore;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Says above the shelves how many gifts there are.</summary>
public sealed class GiftNote : Component
{
    private const float Height = 96;

    private const string Now = "And one gift a day: <b>pick yours!</b>";

    public required Label Text { get; init; }

    public static SceneObject Build()
    {
        var text = Widgets.Text(RectTransform.Fill(24, 14, 24, 12), "", Theme.OnColour(48, Theme.Treat));
        return new("Gift Note", RectTransform.At(Anchor.Top, 0, 0, ShopSections.Width, Height))
        {
            Looks.Tag(Theme.Treat, 30), text, new GiftNote { Text = text.Require<Label>() },
        };
    }

    protected override void OnLateUpdate() => Text.Text = DailyGift.Current.IsTaken ? $"Enjoy! The next gift comes in <b>{UntilMidnight()}</b>" : Now;

    private static string UntilMidnight()
    {
        var left = Clock.LocalNow.Date.AddDays(1) - Clock.LocalNow;
        return left.TotalHours >= 1 ? $"{(int)left.TotalHours} h {left.Minutes} min" : $"{left.Minutes + 1} min";
    }
}
