namespace Quandrel.Rafts;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Land that is built up by what rafts bring, one state after the other.</summary>
public sealed class Island : Component
{
    private static readonly Vector3 Punch = new(.2f, -.2f, .2f);

    /// <summary>In the order in which they are built.</summary>
    public required IslandPart[] _parts;
    public int _stateUnlockCost = 12;
    public List<Transform> CharacterSlots = [];
    public List<RaftCharacter> Characters = [];

    private int _stateIndex, _reveived, _incoming;

    /// <summary>The state that is being built, and what has arrived for it.</summary>
    public int State => _stateIndex;
    public int Received => _reveived;

    /// <summary>What is in the air counts as well.</summary>
    public bool CanTakeResources() => _reveived + _incoming < _stateUnlockCost;

    public bool CanFitCharacter() => Characters.Count < CharacterSlots.Count;

    public Transform GetCharacterSlot() => CharacterSlots[Characters.Count];

    public Transform GetDepositPoint() => _parts[_stateIndex].Depositpoint;

    public void AddCharacter(RaftCharacter character) => Characters.Add(character);

    public void AddIncoming() => _incoming++;

    /// <summary>A resource has arrived.</summary>
    public void DepositResource(ResourceArray array)
    {
        if (_reveived > _stateUnlockCost)
        {
            Log.Info("Cant receive!");
            return;
        }

        _reveived++;
        _incoming--;
        var part = _parts[_stateIndex];
        part.ModelUnfinshed.SetActive(true);
        Log.Info($"Received {_reveived} for state {_stateIndex}");
        part.ModelUnfinshed.Transform.CompleteTweens();
        part.ModelUnfinshed.Transform.TweenPunchScale(Punch, .2f, 1, .2f);
        if (_reveived < _stateUnlockCost) return;

        part.Model.SetActive(true);
        part.ModelUnfinshed.SetActive(false);
        CharacterSlots.AddRange(part.CharacterSlots);
        var raft = array.MyRaft;
        part.Transform.TweenPunchScale(Punch, .4f, 1, .2f).OnComplete(() =>
        {
            if (_stateIndex < _parts.Length - 1) (_stateIndex, _reveived) = (_stateIndex + 1, 0);
            raft.TryToDepositCharacter(this);
        });
    }

    protected override void OnStarted()
    {
        foreach (var part in _parts)
        {
            part.Model.SetActive(false);
            part.ModelUnfinshed.SetActive(false);
        }
    }
}
