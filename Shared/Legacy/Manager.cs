using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>
/// The purse, the companions and the look that the player takes from one older game to the next. The first one goes along; in scenes that
/// bring none of their own it sleeps.
/// </summary>
public sealed partial class Manager : SingletonBehaviour<Manager>, IStepsBack
{
    private const string Open = "Open", Close = "Close", HexaScene = "Hexa";
    private const int GemsOfButton = 100;

    public int gems;
    public int supply;
    public required Image gemIcon, supplyIcon;

    /// <summary>The scene of the last game that was started from the older home.</summary>
    public string lastGame = "";

    /// <summary>What flies into the counter.</summary>
    public required Template gemTemplate;
    public required Canvas canvas;
    public required Transform gemStartPoint;

    /// <summary>The game that was entered last has not shown its intro yet.</summary>
    public bool firstRun = true;
    public bool alwaysPlayIntro;
    public required Animator getGemsAnimator;
    public GachaRewards gachaRewards = new();

    /// <summary>In the order in which they were won.</summary>
    public List<Template<NPC>> companions = [];
    public CharacterVisuals? characterVisuals;

    /// <summary>Stored by a game whose companions nobody here knows; they are kept.</summary>
    private readonly List<string> strangers = [];
    private bool isStored = true;

    /// <summary>The scene that was opened last has brought a purse of its own.</summary>
    private bool isWanted;

    public static Manager? instance => Instance;

    internal List<string> CompanionNames => [.. companions.Select(static companion => ((Template)companion).Inert.Name), .. strangers];

    public void SetLastGame(string gameName) => (lastGame, firstRun) = (gameName, true);

    public void loadLastGame()
    {
        firstRun = true;
        ArcadeVisit.Current.Open(lastGame).Forget();
    }

    public void LoadHome() => ArcadeVisit.Current.Open(ArcadeVisit.HOME).Forget();

    public void HideManagerCanvas() => canvas.Object.SetActive(false);

    public void SaveGameData()
    {
        SaveSystem.SaveGameData(this);
        isStored = true;
    }

    /// <summary>The first purse of a visit stays. Each later one only tells it that its scene wants a purse, and is gone.</summary>
    protected override void OnCreated()
    {
        base.OnCreated();
        var kept = Instance!;
        kept.isWanted = true;
        if (!ReferenceEquals(kept, this))
        {
            Enabled = false;        // until the frame ends it would still start, and wait for changes of scene
            return;
        }

        ArcadeVisit.Keep(Object);
        if (SaveSystem.LoadGameData() is { } data) Take(data);
    }

    protected override void OnStarted()
    {
        isWanted = false;
        ArcadeVisit.Current.SceneOpened += GoAlong;
        CallParty();
    }

    /// <summary>For developers: time runs five times as fast while F is held.</summary>
    protected override void OnUpdate() => FastForward();

    protected override void OnDisabled() => TakeGemsUnderWay();

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(Instance, this))
        {
            ArcadeVisit.Current.SceneOpened -= GoAlong;
            hurry?.Dispose();
            Store();        // who leaves by the back key keeps what he has won
        }

        base.OnDestroyed();
    }

    /// <summary>What a full disk refuses is not lost: <see cref="SaveSystem"/> keeps it, and tries again.</summary>
    private void Store()
    {
        if (isStored) return;
        isStored = true;
        try { SaveSystem.SaveGameData(this); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error(error, "The purse of the older games cannot be stored");
        }
    }

    private void Take(GameData data)
    {
        (gems, supply) = (Math.Max(data.gems, 0), Math.Max(data.supply, 0));
        companions.Clear();
        foreach (string? name in data.companions ?? [])       // a damaged file may hold nothing where a list should be
        {
            if (name is null) continue;
            if (FindCompanion(name) is { } companion) companions.Add(companion);
            else strangers.Add(name);
        }
    }

    private Template<NPC>? FindCompanion(string name)
    {
        foreach (var entry in gachaRewards.gRewards)
            if (entry.reward is Template<NPC> companion && entry.reward.Inert.Name == name) return companion;
        return null;
    }

    /// <summary>After each change of scene.</summary>
    private void GoAlong()
    {
        Object.SetActive(isWanted);
        Store();
        if (!isWanted) return;
        isWanted = false;
        canvas.Object.SetActive(true);
        if (characterVisuals != null) characterVisuals.AnimReset();
        CallParty();
    }
}
