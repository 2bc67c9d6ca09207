using Pellomar.Game.Home;
using Pellomar.Game.Models;

namespace Pellomar.Game.Older;

/// <summary>This sheet only opens and closes; letters are written on the support's web page.</summary>
public sealed class GestionFicheEcritureMessage : Sheet<GestionFicheEcritureMessage>
{
    public GestionFicheEcritureMessage() : base(Texts.OldHomeWriteToUs) => Body.Add(Placeholders.Empty(Texts.NothingHere));

    public static void AfficherFicheEcritureMessage() => instance?.AfficherFiche();
}
