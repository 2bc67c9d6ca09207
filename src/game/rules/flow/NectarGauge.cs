namespace Pellomar.Game.Flow;

/// <summary>The nectar of one player: whole units to spend, and the seconds gathered towards the next one.</summary>
public sealed class NectarGauge
{
    public const int _maxElixir = 10;

    private (int Nectar, float Second, bool Boost, bool Frost) lastSent;

    public int QuantityElixir { get; set => field = Math.Min(value, _maxElixir); }

    /// <summary>Seconds gathered towards the next unit.</summary>
    public float valueFantome { get; set; }

    /// <summary>Seconds that one unit takes.</summary>
    public float SecondsPerUnit { get; set; } = 1;
    public bool NectarBoost { get; set; }

    /// <summary>Seconds for which the gauge stands still.</summary>
    public float _freezeElixir { get; set; }

    /// <summary>How many more cards cost less.</summary>
    public int DiscountsLeft { get; set; }
    public bool Frozen => _freezeElixir > 0;
    public bool IsFull => QuantityElixir >= _maxElixir;

    /// <summary>The nectar, with the part of the next unit that has been gathered.</summary>
    public float GetElixirQuantite => QuantityElixir + Completion;

    /// <summary>How much of the next unit is there, from 0 to 1; none of it while a lesson has yet to give a rate.</summary>
    public float Completion => SecondsPerUnit > 0 ? Math.Min(1, valueFantome / SecondsPerUnit) : 0;

    public void Prepare(int nectar, float secondsPerUnit)
    {
        QuantityElixir = nectar;
        SecondsPerUnit = secondsPerUnit;
        valueFantome = 0;
        _freezeElixir = -1;
        NectarBoost = false;
        DiscountsLeft = 0;
    }

    /// <summary>Gathers nectar for this many seconds: at most one unit a call, the rest is kept.</summary>
    public void Advance(float seconds)
    {
        if (!Frozen) valueFantome += seconds;
        if (valueFantome >= SecondsPerUnit)
        {
            valueFantome -= SecondsPerUnit;
            QuantityElixir++;
        }
    }

    /// <summary>The gauge has changed since it was last sent. The seconds gathered don't count.</summary>
    public bool HasChanged => lastSent != Current;

    public void RecordafterSent() => lastSent = Current;

    private (int, float, bool, bool) Current => (QuantityElixir, SecondsPerUnit, NectarBoost, Frozen);
}
