using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>The badge beside the player's name: a blue "i", or the count of what waits in the profile, red and beating.</summary>
public sealed class ItemNotifProfil : Element
{
    private readonly Pastille FondI = new(Pastille.Bleue, 56);
    private readonly Bercement battement = new() { Periode = 0.6f, Souffle = new(0.12f) };

    public ItemNotifProfil() : base("notif-profil")
    {
        FondI.Add(battement);
        Add(FondI);
    }

    public void Montrer(int nombre)
    {
        FondI.Source = nombre > 0 ? Pastille.Rouge : Pastille.Bleue;
        FondI.Texte = nombre > 0 ? Typo.Nombre(nombre) : "i";
        FondI.Scale = Vector2.One;
        battement.Enabled = nombre > 0;
    }
}
