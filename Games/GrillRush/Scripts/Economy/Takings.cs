/*
 * Keeps payments in a queue in order of time, so that reading Total only has to drop outdated ones
 * from the front before it sums the rest.
 */
namespace Quandrel.GrillRush.Economy;

using Quandrel.Runtime;

/// <summary>What guests have paid within the last so many seconds.</summary>
internal sealed class Takings(float seconds)
{
    private readonly Queue<(float Time, int Amount)> _payments = new();

    /// <summary>
    /// With a window of 60 seconds at time 100, a payment from 39 is dropped and one from 40 still
    /// counts.
    /// </summary>
    public int Total
    {
        get
        {
            while (_payments.TryPeek(out var oldest) && oldest.Time < Clock.Time - seconds) _payments.Dequeue();
            return _payments.Sum(static payment => payment.Amount);
        }
    }

    public void Add(int amount) => _payments.Enqueue((Clock.Time, amount));
}
