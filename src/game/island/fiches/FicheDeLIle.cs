using Pellomar.Game.Audio;
using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;

namespace Pellomar.Game.Island;

/// <summary>
/// What the island's sheets share: the stock on top, since the veil hides the header; values that follow the island; and the waiting save,
/// which leaves when they close.
/// </summary>
public abstract class FicheDeLIle<T> : Fiche<T> where T : FicheDeLIle<T>, new()
{
    private readonly Compteur autreMonnaie;
    private readonly bool enGemmes;
    private (double Piments, int Monnaie, int Chargements) montre;

    /// <param name="enGemmes">Beside the chillies it counts gems, not wands.</param>
    protected FicheDeLIle(string titre, bool enGemmes = false) : base(titre)
    {
        this.enGemmes = enGemmes;
        autreMonnaie = new(enGemmes ? Icones.Gemme : Icones.Baguette, 260);
        Corps.Add(Disposition.Zone(Theme.LargeurContenu, 100).Avec(new Grenier(560).A(Align.Left), autreMonnaie.A(Align.Right)));
    }

    private (double Piments, int Monnaie, int Chargements) Etat =>
        (ModelIleAuxChampis.NBPiments, enGemmes ? ModelJoueur.gem : ModelJoueur.magic_point, ModelIleAuxChampis.Chargements);

    /// <summary>Writes what the island holds now.</summary>
    protected abstract void Ecrire();

    protected override void Remplir() => Rafraichir();

    protected override void Depart() => ModelIleAuxChampis.ForceSaveIfWaiting();

    protected override void OnUpdate()
    {
        if (opened && Time.Frame % 3 == 0 && Etat != montre) Rafraichir();
    }

    protected void Rafraichir()
    {
        montre = Etat;
        autreMonnaie.Valeur = montre.Monnaie;
        HeaderIleAuxChampis.UpdateInfos();
        Ecrire();
    }

    /// <summary>Ends any action. Its answer may come when the island has gone: then nobody is told.</summary>
    /// <param name="refus">Why nothing came of it; null when there is nothing to say.</param>
    protected void Conclure(string? refus)
    {
        if (IsDestroyed) return;

        Rafraichir();
        if (refus is null) return;

        SoundManager.CallSound(_IDSon.BoutonNegatif);
        AffichageInfos.AfficheMessage(refus);
    }
}
