/*
 * Builds the screens that show what was won, on the stage that RewardStage provides. Model makes
 * two of them, a plain and a premium one, which differ in tone, headline, sound and the halo; Gems
 * makes the third, without a model. Both builders keep to one order: make the parts, fill the root
 * component with them, let RewardStage build the screen around that root, and then add what needs
 * the finished screen, such as the headline and the animator.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.ChestRewards;
using Quandrel.Application.Sounds;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The screens that hand over pets, hats, items and gems.</summary>
public sealed class RewardScreens : Content
{
    /// <summary>
    /// SwayTime sets the keys of the clip below: straight at 0, 24 degrees at 1.5 seconds, -24 at
    /// 4.5 and straight again at 6. That is 16 degrees a second on average in every stretch, and as
    /// the end equals the start, the loop closes without a jump.
    /// </summary>
    private const float ModelSize = 740, TextWidth = 900, SwayTime = 6;

    /// <summary>The model turns a little to both sides, to be seen from all of them; its best one first.</summary>
    private static readonly Clip Sway = new Clip("Sway", SwayTime, loops: true).Turn("Model Stand/Floor/Tilt/Turn",
        [(0, default), (SwayTime / 4, new(0, 24, 0)), (SwayTime * 3 / 4, new(0, -24, 0)), (SwayTime, default)]);

    public override void Register()
    {
        // Both keys lead to the same builder; the name is passed as well, as it also names the
        // screen.
        Assets.Register("Application/ChestRewardsUI", static () => Model("ChestRewardsUI", isPremium: false));
        Assets.Register("Application/ChestRewardsPremiumUI", static () => Model("ChestRewardsPremiumUI", isPremium: true));
        Assets.Register("Application/PremiumCurrencyRewardsUI", Gems);
    }

    private static SceneObject Model(string name, bool isPremium)
    {
        var tone = isPremium ? Theme.Video : Theme.Treat;
        var next = RewardStage.ContinueKey();
        // The stand gives out the place where models are put. The root and WearerOfHat below must
        // get this same one, as the first is to fill it and the second to look there.
        var stand = ModelStand.Create(RectTransform.At(Anchor.Centre, 0, 50, ModelSize, ModelSize), out var models);
        var title = Widgets.Text(RectTransform.At(Anchor.Centre, 0, -446, 1000, 150), "", Theme.Title(116, tone), "Name");
        var kind = new Label("", Theme.OnColour(46, Theme.Stop));
        // The height of the tag stays at 80 and its width follows the text, with 30 to spare at
        // both sides; the 200 are just where it starts. The label is made on its own before, since
        // the root writes the kind of the reward into it.
        var tag = new SceneObject("Kind", RectTransform.At(Anchor.Centre, 0, -562, 200, 80))
        {
            Looks.Tag(Theme.Stop), kind, new FittedSize { FitHeight = false, Padding = new(30, 0) },
        };
        var description = Widgets.Text(RectTransform.At(Anchor.Centre, 0, -708, TextWidth, 180), "",
            Theme.OnColour(54, Theme.Video) with { Wrap = true, Vertical = -1 }, "Description");
        var (sounds, animator) = (new SoundGeneratorBehaviour(), new Animator(RewardStage.Leaving));
        var hero = GladHero.Create(RectTransform.At(Anchor.Centre, -350, -250, 0, 0), 500, -16);
        // Hero and friend share a parent of no size, so that one Appearing serves both. The hero
        // is also handed to WearerOfHat, and therefore has to be made before the reward.
        var friends = new SceneObject("Friends", RectTransform.At(Anchor.Centre, 0, 0, 0, 0))
        {
            new Appearing(), hero, GladHero.Friend(RectTransform.At(Anchor.Centre, 380, -240, 0, 0), 330, 22),
        };
        // The clip names its target by a path that starts at "Model Stand", so its player has to
        // sit on the direct parent of the stand. Put another object between them, or rename a part
        // of the stand, and the path no longer leads to it.
        var reward = new SceneObject("Swaying", RectTransform.At(Anchor.Centre, 0, 0, 0, 0))
        {
            new ClipPlayer(Sway) { PlaysAtOnce = true }, new Appearing(), new WearerOfHat { Models = models, Beside = hero }, stand,
        };
        var root = new RewardsUIRoot
        {
            _continueButton = next.Require<Button>(), _animator = animator, _modelContainerTransform = models,
            _itemNameText = title.Require<Label>(), _itemDescriptionText = description.Require<Label>(),
            _itemTypeText = kind,
            _longReward = isPremium ? SoundBook.Unlock : SoundBook.Reveal, _shortReward = SoundBook.Whoosh, _soundGenerator = sounds,
        };
        // The root plays through this generator, which lives on the object of the tag.
        tag.Add(sounds);
        // The halo comes before friends and reward, so that its glow and rays lie behind them and
        // not over the model.
        var screen = isPremium
            ? RewardStage.Build(name, root, "Something special!", tone, next, Halo(), friends, reward, title, tag, description)
            : RewardStage.Build(name, root, "All yours!", tone, next, friends, reward, title, tag, description);
        // The headline exists only once the screen is built, so the root gets it afterwards,
        // though it was itself passed to Build. The premium screen leaves the field unset, and its
        // root has no headline to write to.
        if (!isPremium) root._headline = RewardStage.HeadlineOf(screen);
        screen.Add(animator);
        return screen;
    }

    /// <summary>A golden light of its own, and stars in the air.</summary>
    private static SceneObject Halo() => new("Halo", RectTransform.At(Anchor.Centre, 0, 30, 1000, 860))
    {
        new SceneObject("Glow", RectTransform.At(Anchor.Centre, 0, 0, 1500, 1500)) { new GlowFace { Colour = new(255, 176, 60, 210) } },
        new SceneObject("Rays", RectTransform.At(Anchor.Centre, 0, 0, 1500, 1500))
        {
            new RaysFace { Light = 1, Count = 10, Near = new(255, 214, 120, 190), TurnsPerSecond = -0.04f },
        },
        new SparksFace { Burst = 120, Speed = 1900 }, new GlitterFace { Icon = "Star" }, new Appearing(),
    };

    private static SceneObject Gems()
    {
        SceneObject next = RewardStage.ContinueKey(), amount = RewardStage.Amount(Theme.Stop);
        // The banner goes to the root as _bonusBanner and to the stage as a part of the screen;
        // both must be the same object for the root to have a hold on what is seen.
        var banner = Widgets.Seal(RectTransform.At(Anchor.Centre, 350, 310, 280, 280), "Bonus!", Theme.Go, 12);
        var (sounds, animator) = (new SoundGeneratorBehaviour(), new Animator(RewardStage.Leaving));
        amount.Add(sounds);
        // This root gets a third clip, for a first purchase, besides the long and the short one
        // that the other screens have too.
        var root = new PremiumCurrencyRewardsUIRoot
        {
            _continueButton = next.Require<Button>(), _animator = animator, _amountText = amount.Require<Label>(), _bonusBanner = banner,
            _soundGenerator = sounds, _longRewardClip = SoundBook.Reveal, _shortRewardClip = SoundBook.Whoosh,
            _firstPurchaseClip = SoundBook.Confetti,
        };
        var screen = RewardStage.Build("PremiumCurrencyRewardsUI", root, "Gems!", Theme.Stop, next, RewardStage.Hoard("Gem", 6), amount, banner);
        // As in Model, this has to follow Build, which makes the headline. Here it is done in
        // every case.
        root._headline = RewardStage.HeadlineOf(screen);
        screen.Add(animator);
        return screen;
    }
}
