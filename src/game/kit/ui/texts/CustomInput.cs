namespace Pellomar.Game.Ui;

/// <summary>The keyboard of whoever types now.</summary>
public static class CustomInput
{
    public static bool IsOpen => TextInput.Current is not null;

    /// <summary>Closes it, whichever field is open.</summary>
    public static void Reinit() => TextInput.Current?.Close();
}
