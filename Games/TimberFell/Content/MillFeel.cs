namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Application.Sounds;
using Quandrel.Application.Utils;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.TimberFell.WoodLogs;
using R3;

/// <summary>
/// The saw runs faster with each log that comes in, the notes climb, the number over the roof grows. A large load that is sold whole is
/// worth a little celebration.
/// </summary>
public sealed class MillFeel : Component
{
    private const float IdleSpeed = 40, SpeedPerLog = 130, MostSpeed = 1500, Slowing = 1.4f, RunSeconds = 0.7f, SumSeconds = 0.5f, NewsSeconds = 3.5f;
    private const float Near = 3;
    private const int WorthCheering = 12, HighestNote = 24, Confetti = 34, DustPerLog = 3;

    public required WoodLogCollectionStack Stack { get; init; }
    public required Transform House { get; init; }
    public required Transform Blade { get; init; }
    public required Particles Dust { get; init; }
    public required Particles Joy { get; init; }
    public required Label Sum { get; init; }
    public required SoundGeneratorBehaviour Sounds { get; init; }

    private float speed = IdleSpeed, angle, lastSale = -NewsSeconds;
    private int carried, sold;
    private Transform? seller;

    /// <summary>While logs come in, one after another.</summary>
    public bool IsSelling => sold > 0;

    /// <summary>What has come of it may be told, also for as long as he stays: the number has made room.</summary>
    public bool HasSold => Clock.Time - lastSale is > RunSeconds + SumSeconds and var since && (since < NewsSeconds || lastSale > 0 && IsSellerHere);

    private bool IsSellerHere => seller != null && Vector3.Distance(seller.Position, Transform.Position) < Near;

    protected override void OnStarted()
    {
        seller = Scenes.FindTagged("Player")?.Transform;
        Stack.Count.Subscribe(Count).RegisterTo(DestroyToken);
    }

    protected override void OnUpdate()
    {
        speed = speed.Nearing(IdleSpeed, Slowing);
        angle = (angle + speed * Clock.Delta) % 360;
        Blade.LocalAngles = new(0, 0, -angle);
        if (sold > 0 && Clock.Time - lastSale > RunSeconds) EndRun();
    }

    private void Count(int now)
    {
        bool isSale = now == carried - 1;
        carried = now;
        if (!isSale) return;
        sold++;
        lastSale = Clock.Time;
        speed = MathF.Min(speed + SpeedPerLog, MostSpeed);
        Dust.Emit(DustPerLog);
        Sum.Text = "<sprite name=\"Log\">" + sold.ToInvariantString();
        Sum.Transform.KillTweens();
        Sum.Transform.LocalScale = new(1 + MathF.Min(sold, 30) * 0.012f);
        Sum.Transform.TweenPunchScale(new(0.25f), 0.2f, 1, 0.5f);
        Sounds.PlayStreak(SoundBook.Pop2, Math.Min(sold - 1, HighestNote));
        House.KillTweens(complete: true);
        House.TweenPunchScale(new(0.05f, -0.08f, 0.05f), 0.16f, 1, 0.3f);
    }

    private void EndRun()
    {
        if (sold >= WorthCheering && carried == 0)
        {
            Joy.Emit(Confetti);
            Sounds.Play(SoundBook.Success);
            Sounds.Play(SoundBook.Coins);
        }

        sold = 0;
        Sum.Transform.TweenScale(0, SumSeconds).Ease(Ease.InBack).OnComplete(() => Sum.Text = "");
    }
}
