namespace Quandrel.Followers;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Something to carry: a crowd takes it by its slots, one person each, or somebody strong alone on his back. A crowd's things have a
/// label, ask the <see cref="FollowersEngine"/> for people and walk to a collector; who carries alone sees to all that himself.
/// </summary>
public sealed partial class Liftable : Component, ITriggerEnter, ITriggerExit
{
    private const string Player = "Player";
    private const float TapRadius = .6f, FullTurn = 350, EnoughWidth = 4, TooFewWidth = 6, OutlineSeconds = 1, OutlineFading = 2;

    /// <summary>What a collector pays for it.</summary>
    public int Value = 3;

    /// <summary>To build with.</summary>
    public bool ConstructionPart;

    /// <summary>How high above it the label floats.</summary>
    public float UIOffset = 2;

    /// <summary>As many people as it has slots are needed.</summary>
    public List<Transform> LiftSlots = [];
    public WalkAgent? _agent;
    public Transform? _playerTransform;

    /// <summary>What rises with the people who carry it.</summary>
    public Transform? _contentTransform;

    /// <summary>What is seen of it, and what a collector keeps.</summary>
    public required Transform Model;
    public required Transform ModelRotator;
    public float _liftOffset = .8f, _liftOffsetRandomization;

    /// <summary>Degrees from one side to the other.</summary>
    public float _liftSwayAmount = 20;

    /// <summary>Who has reached his slot.</summary>
    public List<Follower> Lifters = [];
    public bool BeingLifted;
    public bool ReadyToLift;
    public LiftableUI? MyLiftableUI;
    public bool _dontShowUI, _randomRotateModel, _randomRotateRoot;

    /// <summary>Draws the line around it that answers a tap.</summary>
    public Coat? _myOutline;
    public Rgba _negativeOutlineColor = new(0xF0, 0x43, 0x58, 255);

    private readonly Routine _outlineFading;
    private Collector? _myCollector;
    private FollowersEngine? _engine;
    private bool _goingToBeLifted;

    public Liftable() => _outlineFading = new(this);

    /// <summary>Somebody has been sent to it.</summary>
    public bool IsCalledFor => _goingToBeLifted;

    /// <summary>Lies there to be taken from now on.</summary>
    public void Activate()
    {
        if (!FollowersEngine.Exists(out _engine)) return;
        ReadyToLift = true;
        _playerTransform = _engine.PlayerTransform;
        if (!_dontShowUI && _engine.LiftableUITemplate is { } label && _engine.MainCanvas != null)
        {
            MyLiftableUI = label.Create(_engine.MainCanvas.Object);
            MyLiftableUI.SetUp(this);
        }

        if (Get<Collider>() is { } collider)
        {
            collider.Enabled = true;
            if (!_engine.JoystickMode && Get<SphereCollider>() is { } sphere) sphere.Radius = TapRadius;
        }

        _engine.Liftables.Add(this);
        Model.Position += new Vector3(0, Around(_liftOffsetRandomization), 0);
        if (ConstructionPart) TryToLift();
    }

    /// <summary>Asks for people; it shows at once whether there are enough.</summary>
    public void TryToLift()
    {
        if (_engine == null || _goingToBeLifted || (ConstructionPart && !_engine.CollectConstructionParts)) return;
        if (_engine.LiftObject(this))
        {
            _goingToBeLifted = true;
            if (!ConstructionPart) ShowOutline(Rgba.White, EnoughWidth);
            if (MyLiftableUI != null) MyLiftableUI.Expand();
            _engine.Liftables.Remove(this);
        }
        else if (!ConstructionPart) ShowOutline(_negativeOutlineColor, TooFewWidth);
    }

    public void OnTriggerEnter(Collider other)
    {
        if (_engine == null) return;
        if (ReadyToLift && !BeingLifted && other.Object.Tag == Player) TryToLift();
        if (BeingLifted && _myCollector == null && other.Object.TryGet<Collector>(out var collector) && collector.CanBeFilled(this))
            GoToCollector(collector);
    }

    public void OnTriggerExit(Collider other)
    {
        if (_engine != null && _myOutline != null && !ConstructionPart && other.Object.Tag == Player && _engine.Liftables.Contains(this))
            _myOutline.Enabled = false;
    }

    protected override void OnCreated()
    {
        if (!ReadyToLift && Get<Collider>() is { } collider) collider.Enabled = false;
        if (_randomRotateModel)
        {
            foreach (var slot in LiftSlots) slot.Object.SetParent(ModelRotator.Object);
            ModelRotator.LocalAngles = new(0, Dice.Range(0, FullTurn), 0);
        }

        if (_randomRotateRoot) Transform.LocalAngles = new(0, Dice.Range(0, FullTurn), 0);
        if (_myOutline != null) _myOutline.Enabled = false;
    }

    private void ShowOutline(Rgba colour, float width)
    {
        if (_myOutline == null) return;
        (_myOutline.OutlineColour, _myOutline.OutlineWidth, _myOutline.Enabled) = (colour, width, true);
        _outlineFading.Start(FadeOffOutline);
    }

    private async Task FadeOffOutline(CancellationToken ct)
    {
        await Wait.Seconds(OutlineSeconds, ct);
        var colour = _myOutline!.OutlineColour;
        for (float alpha = colour.A / 255f; alpha > 0; alpha -= OutlineFading * Clock.Delta)
        {
            _myOutline.OutlineColour = colour with { A = (byte)(alpha * 255) };
            await Wait.NextFrame(ct);
        }

        _myOutline.OutlineColour = colour with { A = 0 };
    }

    private static float Around(float half) => half == 0 ? 0 : Dice.Range(-half, half);
}
