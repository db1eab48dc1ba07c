namespace Quandrel.Shared.Rounds;

using System.Numerics;
using Quandrel.Application.Utils;
using Quandrel.Runtime;

/// <summary>The coins of a victory: a number that counts up, and once more when they are doubled.</summary>
/// <param name="doubledIcon">Pops up beside the number then.</param>
public sealed class CoinCount(Label number, SceneObject doubledIcon, Particles coins)
{
    private const float CountDelay = 0.25f, CountSeconds = 1, IconDelay = 0.1f, IconPunch = 0.25f, LastLook = 0.5f;
    private const int Coins = 50;

    public void CountUp(int amount) => Tweens.Number(0, amount, CountSeconds, now => Show((int)now)).Delay(CountDelay).For(number);

    public async Task CountTwice(int amount, CancellationToken ct)
    {
        await Wait.Seconds(IconDelay, ct);
        doubledIcon.SetActive(true);
        await doubledIcon.Transform.TweenPunchScale(new Vector3(0.2f, -0.2f, 0.2f), IconPunch, 1, 0.2f).Finished(ct);
        coins.Emit(Coins);
        await Tweens.Count(amount, amount * 2, CountSeconds, Show).For(number).Finished(ct);
        await Wait.Seconds(LastLook, ct);
    }

    private void Show(int amount) => number.Text = amount.ToInvariantString();
}
