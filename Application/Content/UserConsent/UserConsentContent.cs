/*
 * Builds the three consent screens and registers each under its address. Every builder first makes
 * the switches and keys it needs as objects of their own, lays them out on a popup card, then
 * passes their Button or Toggle components to a UI root, which is how that root reaches what the
 * player presses. Two of the screens lie over the loading screen and have no close key; the third,
 * for later changes, has one. The card layouts are plain numbers measured down from the card's
 * top, so a moved row means moving what stands below it and the card's height too.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.Haptics;
using Quandrel.Application.UserConsent;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The screens that ask for consent.</summary>
public sealed class UserConsentContent : Content
{
    /// <summary>
    /// The card is 900 wide: two links of 388, each 50 in from its side, leave a gap of 900 - 100 -
    /// 776 = 24 between them.
    /// </summary>
    private const float Width = 900, LinkHeight = 92;

    public override void Register()
    {
        // The builders are passed as methods, not called here. Each address is repeated as the
        // name given to ScreenParts.Screen, so the two must be changed together.
        Assets.Register("UserConsentAcceptTermsUI", BuildAcceptTerms);
        Assets.Register("UserConsentCustomizeUI", BuildCustomize);
        Assets.Register("UserConsentEditUI", BuildEdit);
    }

    private static SceneObject BuildAcceptTerms()
    {
        // Heights add up downwards: the links take 452 to 544, "Customize" 568 to 684 and "Accept
        // all" 708 to 864, with 24 between them. The card of 920 leaves 56 below the last key, as
        // the other two cards do.
        var (terms, privacy) = Links(452);
        var customize = Widgets.Key(RectTransform.Across(1, -568, 116, 50, 50), "Customize", Theme.Way, size: 54).Tappable();
        var acceptAll = Widgets.Key(RectTransform.Across(1, -708, 156, 50, 50), "Accept all", Theme.Go, size: 70, main: true).Tappable();
        var card = Widgets.Popup("Welcome!", Width, 920, Theme.Way, null,
            Widgets.Icon(RectTransform.At(Anchor.Top, 0, -82, 210, 210), "Shield"),
            Text(304, 124, "Please accept our terms before you play. You decide what we may learn about how you play."),
            terms, privacy, customize, acceptAll);
        return ScreenParts.Screen("UserConsentAcceptTermsUI", new UserConsentAcceptTermsUIRoot
        {
            _tosButton = terms.Require<Button>(),
            _privacyPolicyButton = privacy.Require<Button>(),
            _acceptAllButton = acceptAll.Require<Button>(),
            _customizeButton = customize.Require<Button>(),
        }, Widgets.Dimmer(), card).OverLoadingScreen();
    }

    private static SceneObject BuildCustomize()
    {
        SceneObject ads = SwitchRow.PlainSwitch(), analytics = SwitchRow.PlainSwitch(), age = SwitchRow.PlainSwitch();
        var (terms, privacy) = Links(576);
        var proceed = Widgets.Key(RectTransform.Across(1, -714, 156, 50, 50), "Continue", Theme.Go, size: 70, main: true).Tappable();
        // Inactive children are searched too, so the label is found even while it is hidden. The
        // key must have one, for it is used below without a check.
        var text = proceed.GetInChildren<Label>(includeInactive: true)!;
        // While the key cannot be pressed, its label reads "Your age first!"; otherwise it reads
        // "Continue", the text found when the component was created. It writes the label at every
        // late update, so a text that the root sets through _continueButtonText is overwritten.
        proceed.Add(new SaysWhatIsMissing { Key = proceed.Require<Button>(), Text = text, Missing = "Your age first!" });
        var haptics = new HapticsGeneratorBehaviour();
        var card = Widgets.Popup("Your choice", Width, 926, Theme.Way, null,
            AdsRow(124, ads), AnalyticsRow(274, analytics), SwitchRow.Build(424, "Person", "I am of legal age", age, "Needed to play"),
            terms, privacy, proceed);
        // The same instance goes onto the card and into the root below: on the card it is part of
        // the scene, and in the root it can be called.
        card.Add(haptics);
        return ScreenParts.Screen("UserConsentCustomizeUI", new UserConsentCustomizeUIRoot
        {
            _personalizedAdsToggle = ads.Require<Toggle>(),
            _analyticsToggle = analytics.Require<Toggle>(),
            _legalAgeToggle = age.Require<Toggle>(),
            _privacyPolicyButton = privacy.Require<Button>(),
            _termsOfServicesButton = terms.Require<Button>(),
            _continueButton = proceed.Require<Button>(),
            _continueButtonText = text,
            _hapticsGeneratorBehaviour = haptics,
        }, Widgets.Dimmer(), card).OverLoadingScreen();
    }

    private static SceneObject BuildEdit()
    {
        // No age switch, no links and no SaysWhatIsMissing here: this screen changes the two
        // choices and nothing else. That is why its key stands at 440 and its card is 652 high.
        SceneObject ads = SwitchRow.PlainSwitch(), analytics = SwitchRow.PlainSwitch();
        var proceed = Widgets.Key(RectTransform.Across(1, -440, 156, 50, 50), "Continue", Theme.Go, size: 70, main: true).Tappable();
        var close = Widgets.CloseKey().Closing();
        var haptics = new HapticsGeneratorBehaviour();
        var card = Widgets.Popup("Your choice", Width, 652, Theme.Way, null, AdsRow(124, ads), AnalyticsRow(274, analytics), proceed, close);
        card.Add(haptics);
        return ScreenParts.Screen("UserConsentEditUI", new UserConsentEditUIRoot
        {
            _personalizedAdsToggle = ads.Require<Toggle>(),
            _analyticsToggle = analytics.Require<Toggle>(),
            _continueButton = proceed.Require<Button>(),
            _closeButton = close.Require<Button>(),
            _hapticsGeneratorBehaviour = haptics,
        }, Widgets.Dimmer(), card);
    }

    private static SceneObject AdsRow(float y, SceneObject toggle) => SwitchRow.Build(y, "Video", "Personalized ads", toggle, "Offers that suit you");

    private static SceneObject AnalyticsRow(float y, SceneObject toggle) =>
        SwitchRow.Build(y, "Star", "Analytics", toggle, "Help us improve the game");

    /// <summary>
    /// Takes the distance from the card's top as a positive number and negates it, since places
    /// below the top are negative. The pair is named, so the callers' order of terms and privacy
    /// must match.
    /// </summary>
    private static (SceneObject Terms, SceneObject Privacy) Links(float y) => (
        Widgets.Key(RectTransform.At(Anchor.TopLeft, 50, -y, 388, LinkHeight), "Terms of service", Theme.Way, size: 40).Tappable(),
        Widgets.Key(RectTransform.At(Anchor.TopRight, -50, -y, 388, LinkHeight), "Privacy policy", Theme.Way, size: 40).Tappable());

    private static SceneObject Text(float y, float height, string text) =>
        Widgets.Text(RectTransform.Across(1, -y, height, 70, 70), text, Theme.Plain(40) with { Wrap = true });
}
