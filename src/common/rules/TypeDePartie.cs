/*
 * Lists the kinds of match; an unset value is entrainement, not none.
 */
namespace Pellomar.Common;

public enum TypeDePartie
{
    entrainement,
    tutoriel,
    ami,
    normal,
    double_normal,
    double_ami,
    spectateur,
    none,
    replay,
}
