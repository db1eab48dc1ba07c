/*
 * Plays one start sound, then a run of end sounds at a fixed pace, all on the FX1 source.
 */
namespace Quandrel.TimberFell.PremiumCurrencyConversion;

using Quandrel.Application.Sounds;
using Quandrel.Runtime;

/// <summary>What bought coins sound like: they burst out, then arrive one by one.</summary>
internal static class CoinShower
{
    private const float UntilFirst = 0.5f, BetweenCoins = 0.05f;
    private const int Coins = 8;

    public static async Task Play(ISoundsController sounds, SoundClip start, SoundClip end, CancellationToken ct)
    {
        sounds.Play(start, 1, 1, ISoundsController.Source.FX1);
        await Wait.Seconds(UntilFirst, ct);
        // The wait comes before the sound, so the coins are heard from 0.55 s to 0.9 s after the
        // start.
        for (int i = 0; i < Coins; i++)
        {
            await Wait.Seconds(BetweenCoins, ct);
            sounds.Play(end, 1, 1, ISoundsController.Source.FX1);
        }
    }
}
