namespace Pellomar.Game.Fight;

/// <summary>A state that holds a fighter for a while, such as frost.</summary>
/// <param name="onEnd">Undoes what its beginning did to the fighter, and to its look.</param>
internal sealed class StatusEffect(Action onEnd)
{
    /// <summary>A purge ends it.</summary>
    public bool IsPurgeable { get; init; } = true;

    public bool IsActive { get; private set; }

    /// <summary>A state from another device may set it before the effect has begun on this one.</summary>
    public float SecondsLeft { get; set; }

    public void Start(float seconds)
    {
        IsActive = true;
        SecondsLeft = seconds;
    }

    public void Advance()
    {
        SecondsLeft -= Time.Delta;
        if (SecondsLeft < 0) End();
    }

    public void Purge()
    {
        if (!IsPurgeable) return;

        SecondsLeft = 0;
        End();
    }

    /// <summary>Clears the effect for the fighter's next life, without undoing anything.</summary>
    public void Forget()
    {
        IsActive = false;
        SecondsLeft = 0;
    }

    private void End()
    {
        if (!IsActive) return;

        IsActive = false;
        onEnd();
    }
}
