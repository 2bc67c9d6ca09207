/*
 * Collects a name and a description and hands them to CreationDeClan.Creer. AfficherFormulaire
 * resets the fields and shows the window; Envoyer checks the lengths and passes two callbacks, one
 * that closes the form and one that also explains the wait. Vider restores the starting values on
 * opening and on closing, so nothing typed stays for the next time.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Ancien;

/// <summary>The older form to found a clan. Only name and description count: banner, cups, kind and country are always the same.</summary>
public sealed class FormulaireCreationClan : FormulaireAncien
{
    private const string logo = "00", coupes = "100", pays = "73";

    private readonly Champ InputNomClub, InputLogoClub, InputDescClub, InputCoupesClub;
    private readonly Image ToggleClubOuvert = new("", "interrupteur") { Size = new(170, 88) };
    private readonly Image curseur = Icones.Creer("ui/bouton-rond", 76);

    public FormulaireCreationClan() : base(Textes.FonderUnClanAncien)
    {
        InputNomClub = Ligne(Textes.ChampNom);
        InputLogoClub = Ligne(Textes.ChampLogo);
        InputDescClub = Ligne(Textes.ChampDescription);
        InputCoupesClub = Ligne(Textes.ChampCoupes);
        Ligne(Textes.ChampOuvert, new Element().De(600, 88)
            .Avec(ToggleClubOuvert.Avec(curseur).CentreSur(Align.Left, 85).Cliquable(() => Ouvert = !Ouvert)));
    }

    /// <summary>
    /// Setting it moves the knob and changes the picture; Envoyer does not read it.
    /// </summary>
    private bool Ouvert
    {
        get;
        set
        {
            field = value;
            curseur.X = value ? 40 : -40;
            ToggleClubOuvert.Source = value ? "ui/interrupteur-actif" : "ui/interrupteur";
        }
    }

    public void AfficherFormulaire()
    {
        Vider();
        Fenetre.Active = true;
    }

    public override void MasquerFormulaire()
    {
        Vider();
        base.MasquerFormulaire();
    }

    protected override void Envoyer()
    {
        // Puts the fixed values back over anything typed, so GetInt below reads 100.
        InputLogoClub.Texte = logo;
        InputCoupesClub.Texte = coupes;
        // Names of 5 to 20 characters and descriptions of 10 to 60 pass. Otherwise the form stays
        // open with its text, and nothing is sent.
        if (InputNomClub.Texte.Length is <= 4 or > 20 || InputDescClub.Texte.Length is <= 9 or > 60) return;

        CreationDeClan.Creer(
            InputNomClub.Texte, FondLogoClub: 0, IconeLogoClub: 0, InputDescClub.Texte, TypeFromServer.GetInt(InputCoupesClub.Texte),
            TypeDeClub.Prive, pays, MasquerFormulaire, Echouer);
    }

    private void Vider()
    {
        InputNomClub.Texte = InputDescClub.Texte = "";
        InputLogoClub.Texte = logo;
        InputCoupesClub.Texte = coupes;
        Ouvert = true;
    }

    private void Echouer(int attente)
    {
        MasquerFormulaire();
        NativeDialogs.AfficheDialog(
            "erreur", $"Demande de clan en attente, impossible de creer un clan pendant encore: {Texte.ToCoCTime(attente, max: 2)}", "OK",
            forceAffichage: true, preventReset: true);
    }
}
