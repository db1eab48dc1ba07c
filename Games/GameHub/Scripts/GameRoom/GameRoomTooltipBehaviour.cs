/*
 * Draws the bubble of one room and reports clicks on its buttons as events, without acting on
 * them. SetupAsync stores the price, subscribes to the room and the video offer, starts the timer
 * loop and loads the pictures of the first game; a later game needs ChangeAssignedGame. Maximize
 * and Minimize cross-fade the big group and the small sign through one shared tween.
 * UpdateCanvasPosition places both over a point in the world and keeps the big one inside the
 * view.
 */
namespace Quandrel.GameHub.GameRoom;

using System.Numerics;
using Quandrel.AddressableResources;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.GameUnlocking;
using Quandrel.Application.Scripts.Utils;
using Quandrel.Application.Sounds;
using Quandrel.Application.Time;
using Quandrel.GameHub.House;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>The bubble over a room: small from afar, with buttons for whoever stands inside.</summary>
public sealed partial class GameRoomTooltipBehaviour : Component
{
    /// <summary>From the upper edge of the view, where there are keys.</summary>
    public const float HighestTop = 310;

    /// <summary>
    /// The first two are seconds, for a change of size and between looks at the timer; the third is
    /// the gap to the left and right edge of the view.
    /// </summary>
    private const float TimeToChange = .3f, TimeBetweenLooks = .5f, FromSide = 16;

    /// <summary>
    /// From the bubble's place to the small sign's, at the front edge of the floor: at the height of the walls it would seem to hang in the next
    /// room, and in the middle it would hide the toy.
    /// </summary>
    private static readonly Vector3 ToSign = new(0, -1.9f, -2.4f);

    /// <summary>
    /// Governs the label and the video button here; what is really charged is decided in
    /// GameRoomController.
    /// </summary>
    private static readonly TimeSpan FreeSkipTime = TimeSpan.FromMinutes(5);

    public required Button _assignGameButton, _playGameButton, _playGameVisitingButton, _removeGameButton, _buildButton,
        _skipTimerButton, _watchAdButton;
    public required RectTransform _assignGameButtonHighlightRect, _playGameButtonHighlightRect, _playGameVisitingButtonHighlightRect,
        _buildButtonHighlightRect;
    public required Label _displayNameLabel, _displayNameVisitingLabel, _maximizedTimerText, _minimizedTimerText, _skipPriceLabel;
    public required Image _gameBanner, _gameBannerVisiting, _gameIcon, _maximizedTimerFillImage, _minimizedTimerFillImage;
    public required CanvasGroup _maximizedGroup, _minimizedGroup;
    public required SceneObject _noGameAssignedMinimized, _gameAssignedMinimized, _noGameAssignedMaximized, _gameAssignedMaximized,
        _gameAssignedVisitingMaximized,
        _gameAssignedNewBadgeMinimized, _gameAssignedNewBadgeMaximized, _gameAssignedOwnedBadgeMaximized, _roomUnlockingMinimized,
            _roomUnlockingMaximized;
    public required SoundGeneratorBehaviour _soundGenerator;
    public required SoundClip _finishBuildingClip, _removeGameClip;

    private Option<Sequence> _currentTween;
    /// <summary>
    /// Kept from SetupAsync, because the timer is redrawn long after that call.
    /// </summary>
    private int _skipTimerCost;
    /// <summary>
    /// The subscription stores the value without redrawing, so a change shows at the next look at
    /// the timer, about half a second later at most.
    /// </summary>
    private bool _isAdAvailable;

    public event Action? AssignGameButtonClick, PlayGameButtonClick, RemoveGameButtonClick, BuildButtonClick,
        SkipTimerButtonClick, WatchAdButtonClick;

    public RectTransform AssignButtonHighlightRect => _assignGameButtonHighlightRect;
    /// <summary>
    /// Chosen anew at each read, so ask for it after the panels have been switched; a kept result
    /// would go stale when the mode changes.
    /// </summary>
    public RectTransform PlayButtonHighlightRect =>
        _gameAssignedVisitingMaximized.ActiveSelf ? _playGameVisitingButtonHighlightRect : _playGameButtonHighlightRect;
    public RectTransform BuildButtonHighlightRect => _buildButtonHighlightRect;

    public Task SetupAsync(
        IHouseState houseState, IRoomState room, IGameUnlockingController gameUnlockingController, ITimeController timeController,
        IGameInfoProvider gameInfoProvider, int skipTimerCost, ReadOnlyReactiveProperty<bool> isAdAvailable, CancellationToken ct)
    {
        // Price and video offer must be set before the merge below: reactive properties send their
        // current value on subscribing, so UpdateRoomState runs at once and reads both.
        _skipTimerCost = skipTimerCost;
        isAdAvailable.Subscribe(isAvailable => _isAdAvailable = isAvailable).RegisterTo(DestroyToken);
        // Switches panels alone. Names and pictures are left to ChangeAssignedGame, as they have
        // to be loaded.
        Observable.Merge(room.IsLocked.AsUnitObservable(), room.AssignedGame.AsUnitObservable(), room.UnlockEndTime.AsUnitObservable())
            .Subscribe(_ => UpdateRoomState(houseState, room, timeController)).RegisterTo(DestroyToken);
        RunUnlockTimer(room, timeController, ct).Forget();
        return ChangeAssignedGame(houseState, room.AssignedGame.CurrentValue, gameUnlockingController, gameInfoProvider, ct);
    }

    public async Task ChangeAssignedGame(
        IHouseState houseState, Option<GameId> assignedGame, IGameUnlockingController gameUnlockingController, IGameInfoProvider gameInfoProvider,
        CancellationToken ct)
    {
        // Unlocked by this player, whoever's house it is. In a friend's house a game the player
        // lacks gets the new badges and one he has gets the owned badge; at home no badge shows.
        bool isOwned = assignedGame.Exists(game => gameUnlockingController.GetUnlockedGames().Contains(game));
        bool isFriends = assignedGame.HasValue && houseState.IsVisitorMode;
        _gameAssignedNewBadgeMinimized.SetActive(isFriends && !isOwned);
        _gameAssignedNewBadgeMaximized.SetActive(isFriends && !isOwned);
        _gameAssignedOwnedBadgeMaximized.SetActive(isFriends && isOwned);

        // Empty both for a room without a game and for a game without info, and the two look alike
        // to the player.
        var info = assignedGame.FlatMap(gameInfoProvider.GetGameInfo);
        if (!info.HasValue)
        {
            _displayNameLabel.Text = "No Game Assigned";
            _gameBanner.Sprite = _gameBannerVisiting.Sprite = _gameIcon.Sprite = null;
        }

        foreach (var game in info)
        {
            _displayNameLabel.Text = _displayNameVisitingLabel.Text = game.DisplayName;
            // Both loads are started before either is awaited, so banner and icon come side by
            // side. The name is already set and doesn't wait for them.
            var banner = Show(game.LoadGameBanner(ct), ct, _gameBanner, _gameBannerVisiting);
            await Wait.All(banner, Show(game.LoadGameIcon(ct), ct, _gameIcon));
        }
    }

    /// <summary>
    /// In a view 400 wide and 800 high, a bubble of 200 by 150 keeps its X between 116 and 284 and
    /// its Y at 340 or less. The view must be at least 32 wider than the bubble, since Math.Clamp
    /// throws when its bounds cross. The small sign is placed last from its own point in the world,
    /// so these limits are not applied to it.
    /// </summary>
    public void UpdateCanvasPosition(Vector3 worldPosition)
    {
        var bubble = (RectTransform)Transform;
        bubble.PlaceOver(worldPosition);
        if (bubble.Parent is RectTransform view)
            bubble.AnchoredPosition = new(
                Math.Clamp(bubble.AnchoredPosition.X, FromSide + bubble.Width / 2, view.Width - FromSide - bubble.Width / 2),
                MathF.Min(bubble.AnchoredPosition.Y, view.Height - HighestTop - bubble.Height));
        ((RectTransform)_minimizedGroup.Transform).PlaceOver(worldPosition + ToSign);
    }

    /// <summary>The player stands before its keys, or could put a game there: both cost him nothing.</summary>
    public bool IsInviting => _maximizedGroup.BlocksTouches || _noGameAssignedMinimized.ActiveSelf;

    /// <summary>
    /// The small sign grows to one and a half while it fades, so it seems to open into the bubble.
    /// </summary>
    public void Maximize() => Change(1, 1, 0, 1.5f);

    public void Minimize() => Change(0, 0, 1, 1);

    protected override void OnCreated()
    {
        // Starts in the small state without a tween, matching what Minimize leads to.
        _maximizedGroup.Alpha = 0;
        _maximizedGroup.Transform.LocalScale = Vector3.Zero;
        // Invisible is not enough: the hidden group must also let touches through to what lies
        // behind it.
        _maximizedGroup.BlocksTouches = false;
        _minimizedGroup.Alpha = 1;
        _playGameButton.Clicked += () => PlayGameButtonClick?.Invoke();
        // Own and visited rooms have separate buttons, but both raise the same event, so listeners
        // need not tell them apart.
        _playGameVisitingButton.Clicked += () => PlayGameButtonClick?.Invoke();
        _watchAdButton.Clicked += () => WatchAdButtonClick?.Invoke();
        _assignGameButton.Clicked += () => AssignGameButtonClick?.Invoke();
        _skipTimerButton.Clicked += () => SkipTimerButtonClick?.Invoke();
        _buildButton.Clicked += () =>
        {
            BuildButtonClick?.Invoke();
            _soundGenerator.Play(_finishBuildingClip);
        };
        _removeGameButton.Clicked += () =>
        {
            RemoveGameButtonClick?.Invoke();
            _soundGenerator.Play(_removeGameClip);
        };
    }

    /// <summary>
    /// A running tween would otherwise go on changing groups that no longer exist.
    /// </summary>
    protected override void OnDestroyed() => KillCurrentTween();

    private static async Task Show(Task<IDisposableAsset<Sprite>> load, CancellationToken ct, params Image[] images)
    {
        var asset = await load;
        // The token stands for the life of the picture and not just of its loading: the asset is
        // held until cancellation, so cancel when the bubble is no longer shown.
        ct.Register(asset.Dispose);
        // An asset without a sprite leaves the images unchanged.
        foreach (var sprite in asset.Asset)
            foreach (var image in images) image.Sprite = sprite;
    }

    private void Change(float bigAlpha, float bigScale, float smallAlpha, float smallScale)
    {
        // Two tweens on the same groups would pull against each other; the new one sets out from
        // wherever the old one stopped.
        KillCurrentTween();
        // Switched at once and not after the fade, so a growing bubble can be pressed early and a
        // shrinking one no longer.
        _maximizedGroup.BlocksTouches = bigAlpha > 0;
        _currentTween = Tweens.Sequence()
            .Append(_maximizedGroup.TweenFade(bigAlpha, TimeToChange)).Join(_maximizedGroup.Transform.TweenScale(bigScale, TimeToChange))
            .Join(_minimizedGroup.TweenFade(smallAlpha, TimeToChange))
            .Join(_minimizedGroup.Transform.TweenScale(smallScale, TimeToChange)).ToOption();
    }

    private void KillCurrentTween()
    {
        // Nothing to stop before the first change of size.
        foreach (var tween in _currentTween) tween.Kill();
    }
}
