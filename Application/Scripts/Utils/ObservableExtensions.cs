namespace Quandrel.Utils;

using R3;

/// <summary>Joins two streams of answers by their latest values; speaks at every value of either, once both have spoken.</summary>
public static class ObservableExtensions
{
    public static Observable<bool> WhenLatest(this Observable<bool> source, Observable<bool> target) =>
        source.CombineLatest(target, static (first, second) => first && second);

    public static Observable<bool> WhenNotLatest(this Observable<bool> source, Observable<bool> target) =>
        source.CombineLatest(target, static (first, second) => first && !second);

    public static Observable<bool> OrLatest(this Observable<bool> source, Observable<bool> target) =>
        source.CombineLatest(target, static (first, second) => first || second);
}
