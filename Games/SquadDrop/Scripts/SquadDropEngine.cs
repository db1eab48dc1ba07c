namespace Quandrel.SquadDrop;

using Quandrel.Application.Scripts.Utils;
using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.Shared;

/// <summary>
/// A battle between two bases: what the player can spend, whom the enemy gets for free, and who has won. Its other file knows who fights.
/// </summary>
public sealed partial class SquadDropEngine : Component
{
    private const float SECONDS_UNTIL_RESULT = 2, LAST_BLOW = 1000;

    private static readonly Key[] PlayerKeys = [Key.D1, Key.D2, Key.D3, Key.D4, Key.D5], EnemyKeys = [Key.D7, Key.D8, Key.D9, Key.D0];

    public float _resourceGenerationInterval = 1;
    public float _resourceCount;
    public Rgba _playerColor = 0x00FF00;
    public Rgba _enemyColor = 0xFF0000;
    public Rgba _deadPlayerColor = 0x808080;
    public Rgba _deadEnemyColor = 0x808080;

    /// <summary>The first one is whom the enemy gets for free, again and again.</summary>
    public Template<SquadDropUnit>[] _unitTemplates = [];

    /// <summary>Whom the player can buy, in the order of the cards.</summary>
    public Template<SquadDropUnit>[] _cardUnits = [];
    public float _enemySpawnInterval = 5;
    public float _playerSpawnHorizontalRange = .7f;
    public float _enemySpawnHorizontalRange = 2;
    public required SceneObject _levelWonPopup, _levelLostPopup;

    /// <summary>How far the shadows of the scene reach from its middle.</summary>
    public float _shadowDistance = 60;
    public required Template<SquadDropUnitCard> _cardTemplate;
    public required Transform _cardParent;
    public required Label _resourceCountText;
    public required SliderBar _resourceSlider;
    public required ClipPlayer _resourceBarAnimation;

    private readonly List<SquadDropUnitCard> _unitCards = [];
    private float _timer;
    private float _resourceTimer;

    /// <summary>Until one of the bases falls.</summary>
    public bool GameActive { get; private set; } = true;

    public IReadOnlyList<SquadDropUnitCard> Cards => _unitCards;

    public bool CanAffotCost(int cost) => _resourceCount >= cost;

    /// <summary>Pays for a unit, which drops in front of the player's base.</summary>
    public void BuyUnit(Template<SquadDropUnit> template)
    {
        _resourceCount -= template.Inert.Cost;
        UpdateUnitUI();
        CreateUnit(template, playerTeam: true);
    }

    /// <summary>Shows what there is to spend, and who can be had for it.</summary>
    public void UpdateUnitUI()
    {
        _resourceCountText.SetNumber((long)_resourceCount);
        foreach (var card in _unitCards) card.SetActive(CanAffotCost(card.Cost));
    }

    /// <summary>A base has fallen. Only the first one decides: a late shot changes nothing any more.</summary>
    /// <param name="playerTeam">Whose it was.</param>
    public void GameOver(bool playerTeam)
    {
        if (!GameActive) return;
        GameActive = false;
        if (!playerTeam) PrototypeMainBehaviour.Instance.Win();
        LevelOver(playerTeam, DestroyToken).Forget();
    }

    protected override void OnStarted()
    {
        if (Scenes.Find<Mood>() is { } mood) mood.ShadowReach = _shadowDistance;
        FindUnits();
        foreach (var template in _cardUnits)
        {
            var card = _cardTemplate.Create(_cardParent.Object);
            card.Setup(template);
            _unitCards.Add(card);
        }

        UpdateUnitUI();
    }

    protected override void OnUpdate()
    {
        AnswerDeveloper();
        _timer += Clock.Delta;
        if (_timer > _enemySpawnInterval && GameActive)
        {
            _timer = 0;
            CreateUnitFromIndex(0, playerTeam: false);
        }

        if (!GameActive) return;
        _resourceTimer += Clock.Delta;
        _resourceSlider.Value = _resourceTimer / _resourceGenerationInterval;
        if (_resourceTimer <= _resourceGenerationInterval) return;
        _resourceTimer = 0;
        _resourceCount++;
        _resourceBarAnimation.Play();
        UpdateUnitUI();
    }

    private void AnswerDeveloper()
    {
        for (int i = 0; i < PlayerKeys.Length; i++)
            if (DeveloperKeys.IsPressed(PlayerKeys[i])) CreateUnitFromIndex(i, playerTeam: true);
        for (int i = 0; i < EnemyKeys.Length; i++)
            if (DeveloperKeys.IsPressed(EnemyKeys[i])) CreateUnitFromIndex(i, playerTeam: false);
    }

    /// <summary>The losers collapse away from their base, and the result is shown.</summary>
    private async Task LevelOver(bool playerTeam, CancellationToken ct)
    {
        var fallen = (playerTeam ? _playerBase : _enemyBase)!.Transform;
        await SECONDS_UNTIL_RESULT.Seconds(ct);
        (playerTeam ? _levelLostPopup : _levelWonPopup).SetActive(true);
        foreach (var unit in _units.ToArray())
            if (unit.PlayerTeam == playerTeam) unit.Takedamage(LAST_BLOW, fallen);
    }
}
