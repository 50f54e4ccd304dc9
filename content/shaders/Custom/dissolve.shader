like Custom/role with _BURNS
