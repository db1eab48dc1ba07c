/*
 * Builds and registers the screen shown when a player reaches a new level. Build() makes the
 * number, the game card, the reward tiles and the button first, because LevelUpRewardsUIRoot needs
 * references to them, and then hangs the same objects into the scene. Entrance moves star,
 * headline and game by the names of their objects, while each reward tile brings its own clip from
 * RewardSlots. Both start at once when the screen appears, and only the delays set here keep them
 * in order.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.Sounds;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.LevelUpRewards;

/// <summary>The party for a new player level: the star drops in, the game that opens slides up, and one reward after the other pops out.</summary>
public sealed class LevelUpRewardsContent : Content
{
    private const float Width = 920, StarSize = 540, HeadlineHeight = 820, LeastHeadline = 520, KeyHeight = 176;
    /// <summary>
    /// In seconds. The first tile starts at 1.1, just after the game card has swung back at 0.9 *
    /// 1.2 = 1.08, and the sixth at 1.1 + 5 * 0.3 = 2.6. A longer Entrance calls for a later first
    /// reward.
    /// </summary>
    private const float FirstReward = 1.1f, NextReward = 0.3f;

    /// <summary>
    /// Times are shares of the 1.2 seconds: the star lands at 0.2, which is 0.24 seconds, together
    /// with the sound. Renaming an object such as "Star" or "Flash" in the scene has to be followed
    /// here.
    /// </summary>
    private static readonly Clip Entrance = new Clip("Entrance", 1.2f)
        .Number<Graphic>("Flash", static (flash, alpha) => flash.Alpha = alpha, [(0, 0.9f), (0.35f, 0), (1, 0)], Ease.OutQuad)
        .Scale("Star", [(0, 2.6f), (0.2f, 0.86f), (0.3f, 1.1f), (0.4f, 1), (1, 1)])
        .Turn("Star", [(0, new(0, 0, -70)), (0.2f, new(0, 0, 6)), (0.4f, default), (1, default)])
        .Scale("Title", [(0, 0), (0.22f, 0), (0.42f, 1.16f), (0.55f, 0.97f), (0.65f, 1), (1, 1)])
        .Scale("Game", [(0, 0), (0.6f, 0), (0.8f, 1.07f), (0.9f, 0.98f), (1, 1)])
        .Call<SoundGeneratorBehaviour>(0.2f, static sounds => sounds.Play(SoundBook.Confetti));

    public override void Register() => Assets.Register("LevelUpRewardsUI", Build);

    private static SceneObject Build()
    {
        var place = RectTransform.At(Anchor.Centre, 0, -20, StarSize * 0.6f, StarSize * 0.5f);
        var number = Widgets.Text(place, "", Theme.Title(250, Theme.Way), "Level");
        // The tag text must not be empty, or Tag would be null and the root below would get no
        // label.
        var game = GameRow.Build(Width, title: "", tag: "New game");
        // Three tiles of 280 with their spacing make a row of 3 * 300 = 900, which still fits the
        // column's 920.
        var rewards = RewardSlots.Build(280, FirstReward, NextReward);
        var next = Widgets.Key(RectTransform.Across(0, 48, KeyHeight, 90, 90), "Continue", Theme.Go, size: 78, main: true).Tappable();
        var sounds = new SoundGeneratorBehaviour();
        var fade = new CanvasGroup();
        var root = new LevelUpRewardsUIRoot
        {
            _continue = next.Require<Button>(), _gameRewardRow = game.Root, _levelText = number.Require<Label>(),
            _gameRewardTitle = game.Title, _gameRewardBannerSlot = game.Banner, _gameRewardTag = game.Tag!,
            _slots = rewards.Slots, _topRow = rewards.TopRow.Transform, _bottomRow = rewards.BottomRow.Transform,
            _soundGenerator = sounds, _levelUpClip = SoundBook.LevelUp,
        };
        // Root, sounds and fade were made beforehand so that the same instances can be both
        // referred to and added. The middle leaves 176 + 76 = 252 free at the bottom: the button
        // ends at 48 + 176 = 224, so 28 remain above it.
        return new SceneObject("LevelUpRewardsUI", Canvas.NewRect())
        {
            new Canvas(), root, sounds, new Curtain { Group = fade }, fade, new ClipPlayer(Entrance) { PlaysAtOnce = true },
            Meadow.Ground(120),
            new SceneObject("Confetti", RectTransform.Fill()) { new ConfettiFace { Shot = 120, Drifting = 30, Delay = 0.25f } },
            new SceneObject("Middle", RectTransform.Fill(0, KeyHeight + 76, 0, 24))
            {
                new SceneObject("Column", RectTransform.At(Anchor.Centre, 0, 0, Width, 100))
                {
                    // Spare height is shared by weight, 3 for the headline and 1 for the empty
                    // floor, which keeps the rewards off the button.
                    new Column { Align = Anchor.Centre, Spacing = 26 }, new ShrinkToFit { Fills = true },
                    Headline(number), game.Root, rewards.TopRow, rewards.BottomRow,
                    new SceneObject("Floor", RectTransform.At(Anchor.Centre, 0, 0, Width, 0)) { new LayoutItem { Grow = 1 } },
                },
            },
            next,
            new SceneObject("Flash", RectTransform.Fill()) { new Image() },
        };
    }

    /// <summary>Takes what room the rewards leave.</summary>
    private static SceneObject Headline(SceneObject number) => new("Headline", RectTransform.At(Anchor.Centre, 0, 0, Width, LeastHeadline))
    {
        new LayoutItem { Grow = 3 },
        new SceneObject("Fitted", RectTransform.At(Anchor.Centre, 0, 0, Width, HeadlineHeight))
        {
            new ShrinkToFit { MostScale = 1.2f },
            new SceneObject("Star", RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, StarSize / 2, StarSize, StarSize))
            {
                new Image { Sprite = "LevelStar", Shadow = 0.35f }, number,
            },
            GladHero.Create(RectTransform.At(Anchor.Bottom, -300, -30, 0, 0), 500, -14),
            GladHero.Friend(RectTransform.At(Anchor.Bottom, 335, -20, 0, 0), 340, 20),
            Widgets.Text(RectTransform.At(Anchor.Top, 0, -10, 1000, 220), "Level up!", Theme.Title(180, Theme.Video) with { Arch = 7 }, "Title"),
        },
    };
}
