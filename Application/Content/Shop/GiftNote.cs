namespace Quandrel.Application.Content;

using Quandrel.Application.IAP.LocalStore;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Says above the shelves how many gifts there are. Behind it somebody can hardly wait.</summary>
public sealed class GiftNote : Component
{
    private const float Height = 96, Crowd = 180;

    private const string Now = "And one gift a day: <b>pick yours!</b>";

    public required Label Text { get; init; }

    public static SceneObject Build()
    {
        var text = Widgets.Text(RectTransform.Fill(24, 14, 24, 12), "", Theme.OnColour(48, Theme.Treat));
        return new("Gift Note", RectTransform.At(Anchor.Top, 0, 0, ShopSections.Width, Height + Crowd))
        {
            GladHero.Create(RectTransform.At(Anchor.Bottom, -90, Height - 80, 0, 0), 250),
            GladHero.Dog(RectTransform.At(Anchor.Bottom, 130, Height - 60, 0, 0), 190, 16),
            new SceneObject("Note", RectTransform.Across(0, 0, Height, 0, 0)) { Looks.Tag(Theme.Treat, 30), text },
            new GiftNote { Text = text.Require<Label>() },
        };
    }

    protected override void OnLateUpdate() => Text.Text = DailyGift.Current.IsTaken ? $"Enjoy! The next gift comes in <b>{UntilMidnight()}</b>" : Now;

    private static string UntilMidnight()
    {
        var left = Clock.LocalNow.Date.AddDays(1) - Clock.LocalNow;
        return left.TotalHours >= 1 ? $"{(int)left.TotalHours} h {left.Minutes} min" : $"{left.Minutes + 1} min";
    }
}
