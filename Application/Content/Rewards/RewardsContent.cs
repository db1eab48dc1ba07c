/*
 * Builds the two reward screens, one for coins and one for an unlocked game, both on the shared
 * RewardStage. Each makes its key and labels first, then the root component that refers to them,
 * then the stage, and at the end fetches the headline from the finished screen. Their clips play
 * at once and find sounds and moving parts on or below the object that carries the player.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.Rewards.GameUnlock;
using Quandrel.Application.Rewards.SoftCurrency;
using Quandrel.Application.Sounds;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The screens that hand over coins and games.</summary>
public sealed class RewardsContent : Content
{
    /// <summary>
    /// Times in a clip are shares of its length, so the coins sound at 0.5 * 0.3 = 0.15 seconds.
    /// </summary>
    private static readonly Clip Ringing = new Clip("Ringing", 0.3f)
        .Call<SoundGeneratorBehaviour>(0.5f, static sounds => sounds.Play(SoundBook.Coins));

    /// <summary>The padlock rattles, springs off, and the game wakes up.</summary>
    private static readonly Clip Opening = new Clip("Opening", 1.4f)
        .Turn("Lock",
        [
            (0, default), (0.2f, default), (0.25f, new(0, 0, 14)), (0.31f, new(0, 0, -14)), (0.37f, new(0, 0, 10)), (0.42f, default),
            (0.75f, new(0, 0, -150)), (1, new(0, 0, -150)),
        ])
        .Move("Lock", [(0, default), (0.42f, default), (0.52f, new(70, 200, 0)), (0.75f, new(240, -1100, 0)), (1, new(240, -1100, 0))])
        .Switch("Lock", (0, true), (0.8f, false))
        .Number<Image>("Banner", static (banner, grey) => banner.Grey = grey, [(0, 0.9f), (0.42f, 0.9f), (0.5f, 0), (1, 0)])
        .Scale("Banner", [(0, 0.9f), (0.42f, 0.9f), (0.52f, 1.2f), (0.62f, 0.96f), (0.7f, 1), (1, 1)])
        .Call<SoundGeneratorBehaviour>(0.25f, static sounds => sounds.Play(SoundBook.Unlock));

    public override void Register()
    {
        Assets.Register("Application/SoftCurrencyRewardUI", Coins);
        Assets.Register("Application/GameUnlockRewardUI", Game);
    }

    private static SceneObject Coins()
    {
        SceneObject next = RewardStage.ContinueKey(), amount = RewardStage.Amount(Theme.Treat);
        // The clip calls a SoundGeneratorBehaviour, so one has to sit on the same object as the
        // player.
        amount.Add(new SoundGeneratorBehaviour());
        amount.Add(new ClipPlayer(Ringing) { PlaysAtOnce = true });
        var root = new SoftCurrencyRewardUIRoot { _continueButton = next.Require<Button>(), _amountText = amount.Require<Label>() };
        // The 6 is only how many coins lie in the heap, which holds six at most; the amount gained
        // is shown by the label.
        var screen = RewardStage.Build("SoftCurrencyRewardUI", root, "Coins!", Theme.Treat, next, RewardStage.Hoard("Coin", 6), amount);
        // Only possible now: Build needs the root, but the ribbon with the headline is made inside
        // Build.
        root._headline = RewardStage.HeadlineOf(screen);
        return screen;
    }

    private static SceneObject Game()
    {
        // The picture's corners have radius 60 - 18 = 42, so they run parallel to those of the
        // card around it.
        const float width = 800, height = 600, frame = 18, radius = 60;
        var next = RewardStage.ContinueKey();
        var name = Widgets.Text(RectTransform.At(Anchor.Centre, 0, -500, 980, 200), "", Theme.Title(150, Theme.Way), "Name");
        var banner = new Image { Sprite = "Games", Shadow = 0.3f };
        // The headline stays null until the stage is built, so nothing may read it before the
        // assignment at the end.
        var root = new GameUnlockRewardUIRoot
        {
            _continueButton = next.Require<Button>(), _gameBanner = banner, _gameName = name.Require<Label>(), _headline = null!,
        };
        // Opening moves its parts by the names "Lock" and "Banner", so both must stay below "Card"
        // under those names. The clip lasts 1.4 seconds: the lock springs off at 0.42 * 1.4, about
        // 0.59 seconds, the banner has its colours at 0.7 and the lock is switched off at 1.12.
        var screen = RewardStage.Build("GameUnlockRewardUI", root, "New game!", Theme.Stop, next,
            new SceneObject("Glitter", RectTransform.At(Anchor.Centre, 0, 20, 1060, 1040)) { new GlitterFace { Icon = "Star" }, new Appearing() },
            new SceneObject("Card", RectTransform.At(Anchor.Centre, 0, 20, width, height))
            {
                Looks.Card(radius, 14), new Appearing(), new SoundGeneratorBehaviour(), new ClipPlayer(Opening) { PlaysAtOnce = true },
                new SceneObject("Picture", RectTransform.Fill(frame, frame + 14, frame, frame))
                {
                    new DioramaFace { Radius = radius - frame },
                    new SceneObject("Banner", RectTransform.At(Anchor.Centre, 0, 10, 500, 500)) { banner },
                },
                Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 0, 330, 330), "Lock"),
            }, name);
        root._headline = RewardStage.HeadlineOf(screen);
        return screen;
    }
}
