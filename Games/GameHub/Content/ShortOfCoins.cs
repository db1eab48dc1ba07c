namespace Quandrel.GameHub.Content;

using System.Globalization;
using System.Numerics;
using Quandrel.Art;
using Quandrel.GameHub.House;
using Quandrel.GameHub.UI;
using Quandrel.Runtime;

/// <summary>
/// Whoever stands on a pad that takes nothing more from him learns why: there are too few coins, or they have come while he stood there, and
/// the pad only takes what he brings. While a chest comes first, the pad looks shut.
/// </summary>
internal sealed class ShortOfCoins : Component
{
    private enum Trouble { None, TooFew, CameLate, ChestFirst }

    /// <summary>Longer than the first coin takes to land.</summary>
    private const float Patience = 1.1f;

    public required PurchaseZoneBehaviour _pad;
    public required Label _price;
    public required Transform _bubble;

    /// <summary>Where more come from, and how to go on with those that came.</summary>
    public required SceneObject _tooFew, _cameLate, _chestFirst;

    /// <summary>How the pad looks while it can be paid, and while it can't.</summary>
    public required SceneObject _open, _shut;

    private string _lastPrice = "";
    private float _waited;
    private Rgba _usual;
    private Trouble _trouble;
    private GameHubUIRoot? _display;
    private GameHubEngine? _hub;

    /// <summary>Also while he is elsewhere. A chest that waits for him may change it.</summary>
    public bool IsTooExpensive => !IsSentToChest && !HasEnough();

    /// <summary>Then no pad takes anything yet, however much he has.</summary>
    public bool IsSentToChest
    {
        get
        {
            if (_hub == null) _hub = Scenes.Find<GameHubEngine>();
            return _hub != null && _hub._firstChestWaypoint.IsActive.CurrentValue;
        }
    }

    protected override void OnCreated() => _usual = _price.TextColour;

    protected override void OnUpdate()
    {
        bool isWaiting = _pad.IsPlayerInTrigger.CurrentValue && _price.Text == _lastPrice;
        _lastPrice = _price.Text;
        _waited = isWaiting ? _waited + Clock.Delta : 0;
        bool isShut = IsSentToChest;
        if (_shut.ActiveSelf != isShut)
        {
            _shut.SetActive(isShut);
            _open.SetActive(!isShut);
        }

        var trouble = isShut ? _pad.IsPlayerInTrigger.CurrentValue ? Trouble.ChestFirst : Trouble.None
            : _waited < Patience ? Trouble.None : HasEnough() ? Trouble.CameLate : Trouble.TooFew;
        _price.TextColour = isShut ? Theme.WellDeep : trouble == Trouble.TooFew ? Theme.Stop.Bottom : _usual;
        if (trouble == _trouble) return;
        _trouble = trouble;
        _tooFew.SetActive(trouble == Trouble.TooFew);
        _cameLate.SetActive(trouble == Trouble.CameLate);
        _chestFirst.SetActive(trouble == Trouble.ChestFirst);
        if (trouble != Trouble.None) _bubble.TweenPunchScale(new Vector3(.2f, -.2f, 0), .5f, 3, .5f);
    }

    /// <summary>The purse shows what is left after all that lies on the pad already.</summary>
    private bool HasEnough()
    {
        if (_display == null) _display = Scenes.Find<GameHubUIRoot>();
        return _display != null && Number(_display._softCurrencyAmountLabel) >= Number(_price);

        static int Number(Label label) => int.Parse(label.Text, CultureInfo.InvariantCulture);
    }
}
