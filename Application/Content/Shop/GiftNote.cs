/*
 * Builds the stall of the shop and keeps its text up to date. Build makes the tree and puts a
 * GiftNote on its root, holding the Label of the counter; OnLateUpdate then writes either Now or
 * the time left until local midnight into that Label. The component also works without the stall:
 * it needs no more than a Label.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.IAP.LocalStore;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The stall above the shelves: its counter says how many gifts there are, and behind it somebody can hardly wait.</summary>
public sealed class GiftNote : Component
{
    private const float Counter = 104, Room = 470, AwningHeight = 104, Overhang = 14;
    private const int Stripes = 10;

    public required Label Text { get; init; }

    /// <summary>What it says as long as there is one to choose.</summary>
    public string Now { get; init; } = "Choose <b>one gift each day!</b>";

    /// <summary>How high it is.</summary>
    public const float Height = Counter + Room;

    /// <param name="top">Where it begins on the screen. It stays there, whatever shelf is looked at.</param>
    public static SceneObject Build(float top)
    {
        var text = Widgets.Text(RectTransform.Fill(24, 14, 24, 12), "", Theme.OnColour(48, Theme.Treat));
        var inside = new SceneObject("Inside", RectTransform.Fill(24, 30, 24, 20))
        {
            new Image { Colour = 0xBFEAFF, Bottom = 0xFFF0C8, Radius = 40 }, new Mask { Radius = 40 },
            new SceneObject("Rays", RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, 160, 1500, 1500)) { new RaysFace { Near = new(255, 255, 255, 150) } },
        };
        // The figures' feet lie at 44 and 64, below the counter's upper edge at 104, and the
        // counter comes after them in the list so that it stands in front.
        return new("Gift Note", RectTransform.At(Anchor.Top, 0, -top, ShopSections.Width, Height))
        {
            inside, Awning(),
            new SceneObject("Goods", RectTransform.At(Anchor.BottomLeft, Anchor.Centre, 170, Counter + 80, 0, 0)) { RewardStage.Heap("PC", 6, 230) },
            GladHero.Create(RectTransform.At(Anchor.Bottom, -40, Counter - 60, 0, 0), 410),
            GladHero.Friend(RectTransform.At(Anchor.Bottom, 270, Counter - 40, 0, 0), 280, 16),
            new SceneObject("Note", RectTransform.Across(0, 0, Counter, 0, 0)) { Looks.Tag(Theme.Treat, 30), text },
            new GiftNote { Text = text.Require<Label>() },
        };
    }

    /// <summary>
    /// The text is written anew here, so whatever else is put into this Label does not last.
    /// </summary>
    protected override void OnLateUpdate() =>
        Text.Text = DailyGift.Current.IsTaken ? $"Today's gift is yours. Next in <b>{UntilMidnight()}</b>" : Now;

    private static SceneObject Awning()
    {
        // The stripes share the width plus an overhang of 14 on both sides. They are drawn 1 wider
        // than their step, so that neighbours overlap and no gap shows.
        const float width = (ShopSections.Width + 2 * Overhang) / Stripes;
        var awning = new SceneObject("Awning", RectTransform.At(Anchor.TopLeft, -Overhang, 0, 0, 0));
        for (int i = 0; i < Stripes; i++)
            awning.Add(new SceneObject("Stripe", RectTransform.At(Anchor.TopLeft, i * width, 0, width + 1, AwningHeight))
            {
                i % 2 == 0 ? new Image { Colour = 0xFF8A78, Bottom = 0xF5533F, Radius = width / 3 }
                    : new Image { Colour = 0xFFFFFF, Bottom = 0xF0EAFF, Radius = width / 3 },
            });
        return awning;
    }

    private static string UntilMidnight()
    {
        var left = Clock.LocalNow.Date.AddDays(1) - Clock.LocalNow;
        // From an hour on, seconds are dropped: 5:20:40 gives "5 h 20 min". Below that a minute is
        // added, so 20 seconds give "1 min" and not 0.
        return left.TotalHours >= 1 ? $"{(int)left.TotalHours} h {left.Minutes} min" : $"{left.Minutes + 1} min";
    }
}
