/*
 * Shows the card received and a row for each of the first donors, read from the static
 * NotifDemandeCarte when the sheet fills, so the donations must be there before it is opened.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Clan;

/// <summary>The cards that the clan gave while the player was away, and the first who gave them.</summary>
public sealed class GestionFicheNotifDon : Fiche<GestionFicheNotifDon>
{
    private const int lignesMax = 4;
    private const float largeurLigne = 520;

    private readonly FaceDeCarte Carte = new(260) { AvecCout = false, AvecNiveau = false };
    private readonly Column TextesDons = new(8);

    public GestionFicheNotifDon() : base(Textes.DonsRecusTitre) => Corps.Add(Disposition.Zone(Theme.LargeurContenu, 420).Avec(
        Cadres.Rayons(420, Palette.HaloOr).CentreSur(Align.Left, 180), Carte.CentreSur(Align.Left, 180), TextesDons.A(Align.Right)));

    protected override Action? ActionDuBloqueur => null;

    /// <summary>Nothing while another sheet is open.</summary>
    public static void AfficherFicheCartesRecues()
    {
        // With another sheet open the call is dropped, not put off.
        if (NbPopUps < 1) Ouvrir();
    }

    protected override void Remplir()
    {
        // The total comes from GetNombreDons and not from the rows below, which stop at lignesMax.
        Carte.Montrer(NotifDemandeCarte.no_carte, NotifDemandeCarte.isChampi).Legende = $"x{Typo.Nombre(NotifDemandeCarte.GetNombreDons())}";
        // Without this the rows of an earlier filling would remain above the new ones.
        TextesDons.Vider();
        // Takes them in list order without sorting: six donations give the first four rows.
        foreach (var don in NotifDemandeCarte.dons.Take(lignesMax))
        {
            var texte = Textes.NomEtNombre.Avec("nb", don.nombre_de_cartes).Avec("nom", don.nom_joueur);
            TextesDons.Add(Cadres.Ligne(largeurLigne, 96).Avec(
                Icones.Creer("icones/don", 56).A(Align.Left, 20, 3),
                Typo.Brun(texte).SurUneLigne(largeurLigne - 112).AGauche().Brut().A(Align.Left, 88, 3)));
        }
    }
}
