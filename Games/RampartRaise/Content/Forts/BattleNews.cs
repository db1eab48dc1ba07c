namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Followers;
using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>What happens right now and wants a word: danger, a rival who is hit or falls, and where bricks are when none are near.</summary>
public sealed class BattleNews : Component
{
    private const float BetweenLooks = .4f, ShortWord = 2.4f, LongWord = 3.6f, BetweenCatches = 14;

    private RampartRaiseCharacter? _player;
    private string _word = "";
    private float _saidUntil, _looksAt, _catchCounts;
    private int _rivals, _blocks;
    private bool _wasCaught, _lacked, _isAboutBricks;

    public required RampartRaiseEngine Engine { get; init; }

    /// <summary>What is to be said now; empty for nothing.</summary>
    public string Words => Engine.HasEnded ? ""
        : IsInDanger && (PrototypeMainBehaviour.Instance.Level == 1 || _player!.IsHurt) ? "Get out of the red ring!"
        : Clock.Time < _saidUntil ? _word : "";

    /// <summary>The arrows of others reach the player.</summary>
    public bool IsInDanger => _player != null && !Engine.HasEnded
        && Engine.LevelForts.Exists(fort => fort.Id != _player.Id && Reaches(fort, _player));

    /// <summary>Where the nearest bricks are for somebody with empty hands, if none are in the picture.</summary>
    public Vector3? Bricks { get; private set; }

    protected override void OnStarted()
    {
        _player = Engine.RampartRaiseCharacters.Find(static character => !character.IsNPC);
        _rivals = Engine._npcCharacters.Count;
    }

    protected override void OnUpdate()
    {
        if (Engine.HasEnded || _player == null) return;
        if (Engine._npcCharacters.Count < _rivals)
        {
            _rivals = Engine._npcCharacters.Count;
            Say(_rivals == 1 ? "One down, one to go!" : $"One down, {_rivals} to go!", LongWord);
        }

        if (Clock.Time < _looksAt) return;
        _looksAt = Clock.Time + BetweenLooks;
        LookForLoss();
        LookForCatch();
        LookForBricks(_player);
    }

    private static bool Reaches(RampartRaiseFort fort, RampartRaiseCharacter character) =>
        fort.Blocks.Count > 0 && Vector3.Distance(fort.Transform.Position, character.Transform.Position) <= fort.AttackRadius();

    /// <summary>It happens behind the player's back.</summary>
    private void LookForLoss()
    {
        int blocks = 0;
        foreach (var fort in Engine.LevelForts)
            if (fort.Id == Sides.Player) blocks += fort.Blocks.Count;
        if (blocks < _blocks) Say(blocks == 0 ? "Your fort has fallen! Build again!" : "Your fort is under fire!", LongWord);
        _blocks = blocks;
    }

    /// <summary>Told when he runs into the ring, and not as long as he stays.</summary>
    private void LookForCatch()
    {
        bool isCaught = Engine.LevelForts.Exists(fort => fort.Id == Sides.Player && Engine._npcCharacters.Exists(rival => Reaches(fort, rival)));
        if (isCaught && !_wasCaught && Clock.Time > _catchCounts)
        {
            _catchCounts = Clock.Time + BetweenCatches;
            Say("Got him! Your archers shoot!", ShortWord);
        }

        _wasCaught = isCaught;
    }

    private void LookForBricks(RampartRaiseCharacter player)
    {
        Bricks = null;
        bool isLacking = false;
        if (player._liftables.Count == 0)
        {
            var (nearest, least) = ((Vector3?)null, float.MaxValue);
            foreach (var piece in Scenes.FindAll<Liftable>())
            {
                var place = piece.Transform.Position;
                float distance = Vector3.Distance(place, player.Transform.Position);
                if (IsLoose(piece) && distance < least && !IsGuarded(place)) (nearest, least) = (place, distance);
            }

            isLacking = nearest is not { } goal || !WayOut.IsSeen(goal);
            if (isLacking) Bricks = nearest;
            if (isLacking && !_lacked) Say(nearest is null ? "The sea brings more bricks soon!" : "More bricks: follow the arrow!", LongWord, isAboutBricks: true);
        }

        if (_lacked && !isLacking && _isAboutBricks) _saidUntil = 0;
        _lacked = isLacking;
    }

    /// <summary>On the ground, or about to land there: dropped by somebody, or brought by the sea.</summary>
    private static bool IsLoose(Liftable piece) => piece.ReadyToLift || piece.Object.Parent == null;

    private bool IsGuarded(Vector3 place) => Engine.LevelForts.Exists(fort =>
        fort.Id != Sides.Player && fort.Blocks.Count > 0 && Vector3.Distance(fort.Transform.Position, place) <= fort.AttackRadius());

    private void Say(string word, float seconds, bool isAboutBricks = false) =>
        (_word, _saidUntil, _isAboutBricks) = (word, Clock.Time + seconds, isAboutBricks);
}
