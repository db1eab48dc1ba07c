namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Where an arrow has shot the scaffold, a new one grows as soon as nothing has been hit for a while: else a fort that was hit once would never
/// grow again. Whoever stands there with bricks lends a hand, and it stands in a third of the time.
/// </summary>
public sealed class Repairs : Component
{
    private const float Peace = 7, Near = 3.2f, Helped = 3, BetweenBlows = .42f, Floor = .5f, Flattest = .06f;

    private RampartRaiseEngine? _engine;
    private float _rest, _nextBlow;
    private int _blocks;

    public required RampartRaiseFort Fort { get; init; }

    /// <summary>Shows how far it has grown.</summary>
    public required SceneObject Scaffold { get; init; }

    /// <summary>Nobody can unload there now.</summary>
    public bool IsNeeded => Fort._currentCollector == null && !Fort.IsWhole;

    /// <summary>Somebody of its side lends a hand.</summary>
    public bool IsHelped { get; private set; }

    protected override void OnStarted() => _engine = Scenes.Find<RampartRaiseEngine>();

    protected override void OnUpdate()
    {
        bool isHit = Fort.Blocks.Count < _blocks;
        _blocks = Fort.Blocks.Count;
        IsHelped = IsNeeded && _engine != null && _engine.RampartRaiseCharacters.Exists(Helps);
        if (!IsNeeded) _rest = 0;
        else if (isHit && !IsHelped) _rest = 0;
        else if ((_rest += Clock.Delta * (IsHelped ? Helped : 1)) > Peace) Fort.Reopen();
        Show();
    }

    private bool Helps(RampartRaiseCharacter character) => character.Alive && character.Id == Fort.Id && character._liftables.Count > 0
        && Vector3.Distance(character.Transform.Position, Fort.Transform.Position) < Near;

    private void Show()
    {
        bool isGrowing = IsNeeded && _rest > 0 && Fort.FirstGap is not null;
        Scaffold.SetActive(isGrowing);
        if (!isGrowing) return;
        var place = Scaffold.Transform;
        place.Position = Fort.FirstGap!.Value - new Vector3(0, Floor, 0);
        place.LocalScale = new(1, MathF.Max(Flattest, _rest / Peace), 1);
        if (!IsHelped || Clock.Time < _nextBlow) return;
        _nextBlow = Clock.Time + BetweenBlows;
        BlockKit.Knock.Create(place.Position + new Vector3(0, _rest / Peace, 0), Quaternion.Identity);
    }
}
