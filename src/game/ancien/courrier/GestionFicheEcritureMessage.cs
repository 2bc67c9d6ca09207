using Pellomar.Game.Home;
using Pellomar.Game.Models;

namespace Pellomar.Game.Ancien;

/// <summary>This sheet only opens and closes; letters are written on the support's web page.</summary>
public sealed class GestionFicheEcritureMessage : Fiche<GestionFicheEcritureMessage>
{
    public GestionFicheEcritureMessage() : base(Textes.EcrireAuSupportAncien) => Corps.Add(Etats.Vide(Textes.RienIci));

    public static void AfficherFicheEcritureMessage() => instance?.AfficherFiche();
}
