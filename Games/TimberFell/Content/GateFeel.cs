namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Application.Sounds;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.TimberFell.TriggerZones;

/// <summary>
/// Opens the gate as soon as enough is sold. Behind whoever has come to it, it stays open until the next level. What a sale opens, the camera
/// goes to see: the gate is far from the mill.
/// </summary>
public sealed class GateFeel : Component
{
    private const float Ajar = 8, Wide = 105, Seconds = 0.8f, BeforeOpening = 0.55f, LooksFor = 1.7f;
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
    public required MillFeel Mill { get; init; }
    public required VirtualCamera Shot { get; init; }

    private bool isOpen, isSoldOpen;

    /// <summary>Somebody has gone through it: this wood is done.</summary>
    public bool IsPassed { get; private set; }

    /// <summary>Another level begins.</summary>
    public void BeginAnew() => IsPassed = false;

    protected override void OnStarted()
    {
        Shot.Follow = Transform;
        Swing(Ajar, 0.01f);
    }

    protected override void OnUpdate()
    {
        IsPassed |= isOpen && Threshold.CurrentPlayerInZone.CurrentValue.HasValue;
        if (Exit.ActiveSelf == isOpen || IsPassed) return;
        if (!isOpen && Mill.IsSelling)      // until all is sold
        {
            isSoldOpen = true;
            return;
        }

        isOpen = !isOpen;
        Barrier.SetActive(!isOpen);
        if (!isOpen) Shut();
        else if (isSoldOpen) GoAndSee();
        else Open();
        isSoldOpen = false;
    }

    private void GoAndSee()
    {
        Shot.Object.SetActive(true);
        Tweens.Sequence().Wait(BeforeOpening).Call(Open).Wait(LooksFor - BeforeOpening).Call(() => Shot.Object.SetActive(false)).For(this);
    }

    private void Open()
    {
        if (!isOpen) return;
        UntilOpen.SetActive(false);
        Tick.SetActive(true);
        Swing(Wide, Seconds);
        Joy.Emit(Stars);
        Sounds.Play(SoundBook.Unlock);
    }

    private void Shut()
    {
        Shot.Object.SetActive(false);
        Tick.SetActive(false);
        UntilOpen.SetActive(true);
        Swing(Ajar, 0.01f);
    }

    private void Swing(float degrees, float seconds)
    {
        Left.TweenAngles(new(0, -degrees, 0), seconds).Ease(Ease.OutBack);
        Right.TweenAngles(new(0, 180 + degrees, 0), seconds).Ease(Ease.OutBack);
    }
}
