namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Application.Sounds;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.TimberFell.TriggerZones;

/// <summary>Opens the gate as soon as enough is sold. Behind whoever has come to it, it stays open until the next level.</summary>
public sealed class GateFeel : Component
{
    private const float Ajar = 8, Wide = 105, Seconds = 0.8f;
    private const int Stars = 34;

    public required SceneObject Exit { get; init; }
    public required PlayerCharacterTriggerZone Threshold { get; init; }

    /// <summary>Keeps people out as long as it is shut.</summary>
    public required SceneObject Barrier { get; init; }

    public required Transform Left { get; init; }
    public required Transform Right { get; init; }
    public required SceneObject UntilOpen { get; init; }
    public required SceneObject Tick { get; init; }
    public required Particles Joy { get; init; }
    public required SoundGeneratorBehaviour Sounds { get; init; }

    private bool isOpen;

    /// <summary>Somebody has gone through it: this wood is done.</summary>
    public bool IsPassed { get; private set; }

    /// <summary>Another level begins.</summary>
    public void BeginAnew() => IsPassed = false;

    protected override void OnStarted() => Swing(Ajar, 0.01f);

    protected override void OnUpdate()
    {
        IsPassed |= isOpen && Threshold.CurrentPlayerInZone.CurrentValue.HasValue;
        if (Exit.ActiveSelf == isOpen || IsPassed) return;
        isOpen = !isOpen;
        Barrier.SetActive(!isOpen);
        UntilOpen.SetActive(!isOpen);
        Tick.SetActive(isOpen);
        Swing(isOpen ? Wide : Ajar, isOpen ? Seconds : 0.01f);
        if (!isOpen) return;
        Joy.Emit(Stars);
        Sounds.Play(SoundBook.Unlock);
    }

    private void Swing(float degrees, float seconds)
    {
        Left.TweenAngles(new(0, -degrees, 0), seconds).Ease(Ease.OutBack);
        Right.TweenAngles(new(0, 180 + degrees, 0), seconds).Ease(Ease.OutBack);
    }
}
