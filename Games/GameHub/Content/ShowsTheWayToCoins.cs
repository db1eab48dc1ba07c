namespace Quandrel.GameHub.Content;

using System.Globalization;
using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.GameHub.GameRoom;
using Quandrel.GameHub.House;
using Quandrel.GameHub.House.Visitors;
using Quandrel.GameHub.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Shared.WaypointGuide;

/// <summary>
/// Without two rooms no guest comes, and there is nothing to do here. Whoever can't pay the next one is shown the way out, and told what for.
/// While he saves for the third one his guests are there to look at: then he is told when he stands about.
/// </summary>
internal sealed class ShowsTheWayToCoins : Component
{
    private const int RoomsForGuests = 2, RoomsToLearn = 3;

    /// <summary>What guests pay while he stands there for a moment is less.</summary>
    private const int WorthFetching = 15;

    private const float Patience = 2.5f, AmongGuests = 4.5f, FirstSteps = 1, ShortestStep = .005f, LongestStep = .3f;

    private readonly SceneObject hand = TappingHand.Create();
    private HouseBehaviour? house;
    private GameHubEngine? hub;
    private GameHubUIRoot? display;
    private GameRoomTooltipOverlayUIRoot? rooms;
    private PlayerCharacterEngine? player;
    private VisitorCurrencyBankStack? till;
    private Vector3 place;
    private float walked, waited;
    private bool isWalking, hasGuests;

    public required SceneObject WayOut { get; init; }

    private bool IsDue => waited >= (hasGuests ? AmongGuests : Patience);

    public static SceneObject Build(SceneObject wayOut)
    {
        var guide = new ShowsTheWayToCoins { WayOut = wayOut };
        return new("Way to Coins", RectTransform.Fill()) { guide, HintLine.While(() => guide.IsDue ? "Play for coins!" : "") };
    }

    protected override void OnCreated()
    {
        hand.SetActive(false);
        WayOut.Add(hand);
    }

    protected override void OnUpdate()
    {
        waited = IsStranded() ? waited + Clock.Delta : 0;
        hand.SetActive(IsDue);
    }

    private bool IsStranded()
    {
        if (house == null) house = Scenes.Find<HouseBehaviour>();
        if (hub == null) hub = Scenes.Find<GameHubEngine>();
        if (display == null) display = Scenes.Find<GameHubUIRoot>();
        if (house == null || hub == null || display == null || house.BuiltRooms >= RoomsToLearn || IsBusy(hub) || !HasWalked()) return false;
        hasGuests = house.BuiltRooms >= RoomsForGuests;
        if (hasGuests && (isWalking || HasCoinsToFetch())) return false;
        if (!Input.Reaches(WayOut, ((RectTransform)WayOut.Transform).ScreenRect.Centre)) return false;
        for (int i = 0; i < RoomsToLearn; i++)
        {
            var pad = house._rooms[i]._purchaseZone;
            if (pad.Object.IsActive) return pad._purchaseVersion.ActiveSelf && Number(display._softCurrencyAmountLabel) < Number(pad._costLabel);
        }

        return false;

        static int Number(Label label) => int.Parse(label.Text, CultureInfo.InvariantCulture);
    }

    private bool HasCoinsToFetch()
    {
        if (till == null) till = Scenes.Find<VisitorCurrencyBankStack>();
        return till != null && till.Object.Children.Count >= WorthFetching;
    }

    /// <summary>Until then he is shown how to walk.</summary>
    private bool HasWalked()
    {
        if (player == null) player = Scenes.Find<PlayerCharacterEngine>();
        if (player == null) return false;
        float step = Vector3.Distance(place, place = player.GetCharacterPosition());
        isWalking = step > ShortestStep;
        if (step < LongestStep) walked += step;      // else he was put there
        return walked > FirstSteps;
    }

    /// <summary>A lesson or a room has something for him that costs nothing.</summary>
    private bool IsBusy(GameHubEngine hub)
    {
        foreach (var way in (ReadOnlySpan<WaypointGuideTarget>)
            [hub._firstChestWaypoint, hub._firstRoomGameAssignmentWaypoint, hub._secondRoomGameAssignmentWaypoint, hub._exitWaypoint])
            if (way.IsActive.CurrentValue) return true;
        if (rooms == null) rooms = Scenes.Find<GameRoomTooltipOverlayUIRoot>();
        return rooms != null && rooms.IsInviting;
    }
}
