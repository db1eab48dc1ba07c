namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Prototype;
using Quandrel.Runtime;

/// <summary>What happens right now and wants a word: danger, a rival who is hit or falls, and where bricks are when none are near.</summary>
public sealed class BattleNews : Component
{
    private const float BetweenLooks = .4f, ShortWord = 2.4f, LongWord = 3.6f, BetweenCatches = 14;
    private const int Armful = 8;

    /// <summary>So long the free site is shown that the first words name.</summary>
    private const float Showing = 15;

    private readonly List<RampartRaiseCharacter> _fallen = [];
    private RampartRaiseCharacter? _player;
    private Errands? _errands;
    private string _word = "";
    private float _saidUntil, _looksAt, _catchCounts, _warnedUntil, _namedUntil;
    private int _blocks, _archers;
    private bool _wasCaught, _wasInDanger, _lacked, _isAboutBricks;

    public required RampartRaiseEngine Engine { get; init; }
    public required Opposition Rivals { get; init; }
    public required Battlefield Field { get; init; }

    /// <summary>What is to be said now; empty for nothing.</summary>
    public string Words => Engine.HasEnded ? Ending : Danger is { Length: > 0 } danger ? danger : Unloading is { Length: > 0 } unloading ? unloading
        : Clock.Time < _saidUntil ? _word : "";

    /// <summary>Who has shot the last rival, as a sentence and in few words; empty if that was nobody.</summary>
    public string Ending { get; private set; } = "";

    /// <inheritdoc cref="Ending"/>
    public string Cause { get; private set; } = "";

    /// <summary>The arrows of others reach the player.</summary>
    public bool IsInDanger => _player != null && !Engine.HasEnded && Engine.LevelForts.Exists(IsThreat);

    /// <summary>A rival stands where the player's archers reach him.</summary>
    public bool HasCaught => _wasCaught;

    /// <summary>Which way somebody with empty hands finds bricks, if none are in the picture.</summary>
    public Vector3? Bricks { get; private set; }

    /// <summary>Which way he who carries as much as he should can unload.</summary>
    public Vector3? Site { get; private set; }

    /// <summary>The site that the battle's first words name, until somebody has it.</summary>
    public RampartRaiseFort? Named { get; private set; }

    /// <summary>Which way the player gets there.</summary>
    public Vector3? WayToNamed { get; private set; }

    /// <summary>Who has to be at home, where their arrows fly as well, can't be told to leave.</summary>
    private string Danger => !IsInDanger || Clock.Time > _warnedUntil ? ""
        : IsHomeInReach ? "Keep moving: dodge the arrows!" : "Get out of their ring!";

    /// <summary>He brings bricks, and nothing of his own takes them.</summary>
    private string Unloading
    {
        get
        {
            if (_player == null || _player._liftables.Count == 0) return "";
            var own = Engine.LevelForts.FindAll(static fort => fort.Id == Sides.Player && !fort.FreeForAll);
            if (own.Count == 0 || own.Exists(static fort => fort._currentCollector != null)) return "";
            bool isBuilt = own.TrueForAll(static fort => fort.FortIsComplete());
            return Engine.LevelForts.Exists(static fort => fort.FreeForAll)
                ? isBuilt ? "Build at the white flag, too!" : "Scaffold shot! Build elsewhere!"
                : isBuilt ? "All built! Lure them in!" : "Scaffold shot! Lure them in!";
        }
    }

    protected override void OnStarted()
    {
        _errands = new(Engine, Field);
        _player = Engine.RampartRaiseCharacters.Find(static character => !character.IsNPC);
        _namedUntil = Clock.Time + Showing;
        if (Rivals.NamesFreeSite)
        {
            var site = Rivals.LeavesOutpost ? Field.Homes[^1] : Field.Free;
            Named = Engine.LevelForts.MinBy(fort => Vector3.Distance(fort.Transform.Position, new(site.X, 0, site.Y)));
        }

        if (_player != null) _player.WasHit += () => _warnedUntil = Clock.Time + ShortWord;
    }

    protected override void OnUpdate()
    {
        LookForFallen();
        if (Engine.HasEnded || _player == null || Clock.Time < _looksAt) return;
        _looksAt = Clock.Time + BetweenLooks;
        if (IsInDanger && !_wasInDanger && PrototypeMainBehaviour.Instance.Level == 1) _warnedUntil = Clock.Time + LongWord;
        _wasInDanger = IsInDanger;
        LookForLoss();
        LookForCatch();
        Site = _player._liftables.Count < Armful ? null : _errands!.FindSite(_player.Transform.Position);
        LookForBricks(_player);
        if (Named != null && (Named.Id != Sides.Nobody || Clock.Time > _namedUntil)) Named = null;
        WayToNamed = Named == null || Site != null ? null : _errands!.FindWay(_player.Transform.Position, Named.Transform.Position);
    }

    /// <summary>Who fell, and by whom: one wants to know why one wins.</summary>
    private void LookForFallen()
    {
        foreach (var rival in Engine.RampartRaiseCharacters)
        {
            if (!rival.IsNPC || rival.Alive || _fallen.Contains(rival)) continue;
            _fallen.Add(rival);
            string name = Rivals.CrewOf(rival.Id).Name;
            bool isPlayers = rival.StruckBy == Sides.Player, isOthers = rival.StruckBy is > 0 and < Sides.Nobody && rival.StruckBy != rival.Id;
            string other = isOthers ? Rivals.CrewOf(rival.StruckBy).Name : "";
            if (Engine._npcCharacters.Count == 0)
            {
                Ending = isPlayers ? $"Your archers got the {name}!" : isOthers ? $"The {other} got the {name}!" : "";
                Cause = isPlayers ? $"You got the {name}: " : isOthers ? $"The {other} did it: " : "";
            }
            else Say(isPlayers ? $"You got the {name}! One to go!" : isOthers ? $"The {other} got the {name}!" : "One down, one to go!", LongWord);
        }
    }

    /// <summary>Where the player stands he is shot at, and at home he would be, too.</summary>
    public bool IsHomeInReach => _player != null && Engine.LevelForts.Exists(fort => IsThreat(fort) && ReachesHome(fort));

    private bool ReachesHome(RampartRaiseFort fort) =>
        Engine.LevelForts.Exists(own => own.Id == Sides.Player && Covers(fort, own.Transform.Position));

    private bool IsThreat(RampartRaiseFort fort) => fort.Id != Sides.Player && Covers(fort, _player!.Transform.Position);

    /// <summary>Whether its archers reach whoever stands there.</summary>
    internal static bool Covers(RampartRaiseFort fort, Vector3 place) =>
        fort.Blocks.Count > 0 && Vector3.Distance(fort.Transform.Position, place) <= fort.AttackRadius();

    /// <summary>It happens behind the player's back.</summary>
    private void LookForLoss()
    {
        int blocks = 0;
        foreach (var fort in Engine.LevelForts)
            if (fort.Id == Sides.Player) blocks += fort.Blocks.Count;
        int archers = Engine.Archers.Count(static archer => archer.Id == Sides.Player);
        if (blocks < _blocks)
            Say(blocks == 0 ? "Your fort has fallen! Build again!" : archers < _archers ? "They shot your archer! Rebuild!"
                : "Your fort is under fire!", LongWord);
        (_blocks, _archers) = (blocks, archers);
    }

    /// <summary>Told when he runs into the ring, and not as long as he stays.</summary>
    private void LookForCatch()
    {
        bool isCaught = Engine.LevelForts.Exists(fort => fort.Id == Sides.Player
            && Engine.Archers.Exists(archer => archer.MyFort == fort)
            && Engine._npcCharacters.Exists(rival => Covers(fort, rival.Transform.Position)));
        if (isCaught && !_wasCaught && Clock.Time > _catchCounts)
        {
            _catchCounts = Clock.Time + BetweenCatches;
            Say("In your ring! Your archers shoot!", ShortWord);
        }

        _wasCaught = isCaught;
    }

    private void LookForBricks(RampartRaiseCharacter player)
    {
        Bricks = null;
        bool isLacking = false;
        if (player._liftables.Count == 0)
        {
            var way = _errands!.FindBricks(player.Transform.Position);
            isLacking = !_errands.IsAnySeen;
            if (isLacking) Bricks = way;
            if (isLacking && !_lacked) Say(WhereBricksAre(_errands.IsAnyGuarded), LongWord, isAboutBricks: true);
        }

        if (_lacked && !isLacking && _isAboutBricks) _saidUntil = 0;
        _lacked = isLacking;
    }

    private string WhereBricksAre(bool isAnyGuarded) => Bricks is not null ? "More bricks: follow the arrow!"
        : isAnyGuarded ? "Snatch bricks from their ring!" : "The sea brings more bricks soon!";

    private void Say(string word, float seconds, bool isAboutBricks = false) =>
        (_word, _saidUntil, _isAboutBricks) = (word, Clock.Time + seconds, isAboutBricks);
}
