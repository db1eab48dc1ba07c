namespace Quandrel.RampartRaise;

using Quandrel.Followers;
using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.Shared;

/// <summary>
/// The heart of a battle of forts: lays out the level, knows who fights in it, and says who has won. Side 0 is the player's. It stands last
/// among the roots of its scene, so that it finds all others.
/// </summary>
public sealed class RampartRaiseEngine : Component
{
    private const float SecondsOfVictory = 2;

    public Template<RampartRaiseLevel>[] _levels = [];
    public SceneObject? _gameWonScreen, _gameLostScreen;

    /// <summary>Looks at the last enemy as he falls.</summary>
    public Transform? _deathCamParent;

    /// <summary>By the number of a side.</summary>
    public Rgba[] IdColors = [];
    public string IdMaterialName = "Fort ID";
    public float BaseAttackRadius = 2, AttackRadiusPerBlock = 1;
    public List<RampartRaiseArcher> Archers = [];

    /// <summary>What still lies where the level has put it.</summary>
    public List<Liftable> LevelLiftables = [];
    public List<RampartRaiseFort> LevelForts = [];
    public List<RampartRaiseCharacter> RampartRaiseCharacters = [];

    /// <summary>The enemies who still live.</summary>
    public List<RampartRaiseCharacter> _npcCharacters = [];
    public Canvas? Canvas;
    public Template<RampartRaiseHealthBar>? HealthBarTemplate;

    /// <summary>Somebody has won. From then on nobody shoots, and nobody is hurt.</summary>
    public bool HasEnded { get; private set; }

    public RampartRaiseHealthBar? CreateHealthBar(Transform trackedTransform, bool isEnemy, float currentHealth)
    {
        if (HealthBarTemplate is null || Canvas == null) return null;
        var bar = HealthBarTemplate.Create(Canvas.Object);
        bar.SetUp(trackedTransform, isEnemy, currentHealth);
        return bar;
    }

    public void CharacterDead(RampartRaiseCharacter character)
    {
        if (!character.IsNPC)
        {
            GameLost();
            return;
        }

        if (_npcCharacters.Count <= 1 && !HasEnded) GameWonRoutine(character.Transform, DestroyToken).Forget();
        _npcCharacters.Remove(character);
    }

    public void GameWon()
    {
        if (_gameWonScreen != null) _gameWonScreen.SetActive(true);
    }

    /// <summary>Whoever dies after his victory has won all the same.</summary>
    public void GameLost()
    {
        if (HasEnded) return;
        HasEnded = true;
        if (_gameLostScreen != null) _gameLostScreen.SetActive(true);
    }

    public void NextLevel() => PrototypeMainBehaviour.Instance.EndLevel(completed: true, returnToGameSelection: false);

    public void Restart() => PrototypeMainBehaviour.Instance.EndLevel(completed: false, returnToGameSelection: false);

    protected override void OnCreated()
    {
        if (_levels.Length > 0) _levels[TempDataHolder.Exists(out var holder) ? holder.Level % _levels.Length : 0].Create(Object.Scene!);
        LevelLiftables = Scenes.FindAll<Liftable>();
        LevelForts = Scenes.FindAll<RampartRaiseFort>();
        RampartRaiseCharacters = Scenes.FindAll<RampartRaiseCharacter>();
        _npcCharacters = RampartRaiseCharacters.FindAll(static character => character.IsNPC);
    }

    protected override void OnUpdate()
    {
        if (DeveloperKeys.IsPressed(Key.N)) NextLevel();
    }

    private async Task GameWonRoutine(Transform lastNpc, CancellationToken ct)
    {
        HasEnded = true;
        PrototypeMainBehaviour.Instance.Win();
        if (_deathCamParent is not null)
        {
            _deathCamParent.Position = lastNpc.Position;
            _deathCamParent.Object.SetActive(true);
        }

        await Wait.Seconds(SecondsOfVictory, ct);
        GameWon();
    }
}
