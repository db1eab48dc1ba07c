namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.GameHub.House;
using Quandrel.Runtime;

/// <summary>Whoever stands on a pad that takes nothing more from him sees its price turn red, and where coins come from.</summary>
internal sealed class ShortOfCoins : Component
{
    /// <summary>Longer than the first coin takes to land.</summary>
    private const float Patience = 1.1f;

    public required PurchaseZoneBehaviour _pad;
    public required Label _price;
    public required Transform _bubble;

    /// <summary>Where more come from.</summary>
    public required SceneObject _hint;

    private string _lastPrice = "";
    private float _waited;
    private Rgba _usual;

    protected override void OnCreated() => _usual = _price.TextColour;

    protected override void OnUpdate()
    {
        bool isWaiting = _pad.IsPlayerInTrigger.CurrentValue && _price.Text == _lastPrice, hadEnough = _waited >= Patience;
        _lastPrice = _price.Text;
        _waited = isWaiting ? _waited + Clock.Delta : 0;
        if (_waited >= Patience == hadEnough) return;
        bool isShort = isWaiting && !IsSentToChest();
        _price.TextColour = isShort ? Theme.Stop.Bottom : _usual;
        _hint.SetActive(isShort);
        if (isWaiting) _bubble.TweenPunchScale(new Vector3(.2f, -.2f, 0), .5f, 3, .5f);
    }

    /// <summary>Then no pad takes anything yet, however much he has.</summary>
    private static bool IsSentToChest() => Scenes.Find<GameHubEngine>() is { } hub && hub._firstChestWaypoint.IsActive.CurrentValue;
}
